import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useSizedImage } from '@framework/engagement/render/useSizedImage';
import { Image, type ImageProps, StyleSheet, View, type ViewStyle } from 'react-native';
import type { CommonProps } from '../commonProps';
import { toImageSource } from './toImageSource';

type Props = CommonProps &
  Omit<ImageProps, 'source' | 'style'> & {
    source?: string;
    hostDataSet?: CommonProps['dataSet'];
    /** Data attributes of the image. Those of the view around it are in `hostDataSet`. */
    containerDataSet?: CommonProps['dataSet'];
  };

const getCorners = ({
  borderBottomLeftRadius,
  borderBottomRightRadius,
  borderRadius,
  borderTopLeftRadius,
  borderTopRightRadius,
}: ViewStyle = {}) => ({
  borderBottomLeftRadius,
  borderBottomRightRadius,
  borderRadius,
  borderTopLeftRadius,
  borderTopRightRadius,
});

/** A box with an image behind its children. */
const BaseSerializableBackgroundImage = (props: Props) => {
  const { children, containerDataSet, hostDataSet, source, style, ...rest } = props;
  const { url, onLayout } = useSizedImage(source, rest.resizeMode);
  return (
    // If the platform flattened this view, the image would be behind the surrounding views.
    <View collapsable={false} style={style} {...{ dataSet: hostDataSet }}>
      <View style={[styles.background, getCorners(style)]}>
        <Image
          resizeMethod="resize"
          {...rest}
          {...{ dataSet: containerDataSet }}
          onLayout={onLayout}
          source={toImageSource(url)}
          style={StyleSheet.absoluteFill}
        />
      </View>
      {children}
    </View>
  );
};

export const SerializableBackgroundImage = bindComponent(BaseSerializableBackgroundImage, { source: 'text' });

const styles = StyleSheet.create({
  background: { ...StyleSheet.absoluteFill, overflow: 'hidden', zIndex: -1 },
});
