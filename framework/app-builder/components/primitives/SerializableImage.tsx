import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useSizedImage } from '@framework/engagement/render/useSizedImage';
import { resolveBorderRadius } from '@framework/guards/viewProps';
import { Image, type ImageProps, StyleSheet } from 'react-native';
import type { CommonProps } from '../commonProps';
import { toImageSource } from './toImageSource';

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

export const SerializableImage = bindComponent(BaseSerializableImage, { source: 'text' });
