import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useSizedImage } from '@framework/engagement/blocks/image/SizedImage';
import { resolveBorderRadius } from '@framework/guards/viewProps';
import { toLocalServiceUrl } from '@platform/network/localServiceUrl';
import { Image, type ImageProps, type ImageURISource, StyleSheet, View, type ViewStyle } from 'react-native';
import type { CommonProps } from '../commonProps';

/** Returns the source of an image. React Native warns about empty URLs, which occur until the data has loaded. */
const toImageSource = (uri?: string): ImageURISource => (uri ? { uri: toLocalServiceUrl(uri) } : {});

type Props = Omit<CommonProps, 'style'> &
  Omit<ImageProps, 'source'> & {
    /** The URL of the image. */
    source?: string;
    /** The data attributes of the image. */
    hostDataSet?: CommonProps['dataSet'];
    containerDataSet?: CommonProps['dataSet'];
  };

const BaseSerializableImage = ({
  children: _,
  containerDataSet: __,
  hostDataSet,
  source,
  style,
  ...rest
}: Props) => {
  const { url, onLayout } = useSizedImage(source, rest.resizeMode ?? StyleSheet.flatten(style)?.resizeMode);
  return (
    <Image
      resizeMethod="resize"
      {...rest}
      {...{ dataSet: hostDataSet }}
      onLayout={onLayout}
      source={toImageSource(url)}
      style={resolveBorderRadius(style)}
    />
  );
};

type BackgroundProps = CommonProps &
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
const BaseSerializableBackgroundImage = (props: BackgroundProps) => {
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

export const SerializableImage = bindComponent(BaseSerializableImage, { source: 'text' });
export const SerializableBackgroundImage = bindComponent(BaseSerializableBackgroundImage, { source: 'text' });

const styles = StyleSheet.create({
  background: { ...StyleSheet.absoluteFill, overflow: 'hidden', zIndex: -1 },
});
