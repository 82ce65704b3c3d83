import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { withPlainCorners } from '@framework/guards/viewProps';
import { Image, type ImageProps } from 'react-native';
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
}: Props) => (
  <Image {...more} {...{ dataSet: hostDataSet }} source={toPicture(source)} style={withPlainCorners(style)} />
);

export const SerializableImage = bindComponent(BaseSerializableImage, { text: ['source'] });
