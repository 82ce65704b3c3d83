import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useSizedPicture } from '@framework/engagement/render/useSizedPicture';
import { withPlainCorners } from '@framework/guards/viewProps';
import { Image, type ImageProps, StyleSheet } from 'react-native';
import type { CommonProps } from '../commonProps';
import { toPicture } from './toPicture';

type Props = Omit<CommonProps, 'style'> &
  Omit<ImageProps, 'source'> & {
    /** The address of the picture. */
    source?: string;
    /** The data attributes of the picture. */
    hostDataSet?: CommonProps['dataSet'];
    containerDataSet?: CommonProps['dataSet'];
  };

const BaseSerializableImage = ({
  children: _,
  containerDataSet: __,
  hostDataSet,
  source,
  style,
  ...more
}: Props) => {
  const { address, onLayout } = useSizedPicture(
    source,
    more.resizeMode ?? StyleSheet.flatten(style)?.resizeMode,
  );
  return (
    <Image
      resizeMethod="resize"
      {...more}
      {...{ dataSet: hostDataSet }}
      onLayout={onLayout}
      source={toPicture(address)}
      style={withPlainCorners(style)}
    />
  );
};

export const SerializableImage = bindComponent(BaseSerializableImage, { text: ['source'] });
