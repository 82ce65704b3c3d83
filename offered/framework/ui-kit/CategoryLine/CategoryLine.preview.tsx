import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { images } from '@offered/framework/ui-kit/images/images';
import { Text } from '@platform/media/text';
import { View } from 'react-native';
import { CategoryLine } from './CategoryLine';

const styleProps = {
  accessorySrc: images.arrow,
  accessoryStyle: { height: 14, marginLeft: 10, width: 14 },
  imageStyle: { height: 48, width: 36 },
};

export default () => (
  <ComponentPreview name="CategoryLine">
    <Sample name="With an image">
      <View>
        <CategoryLine image={sampleImage()} title="Shirts" {...styleProps} />
        <CategoryLine image={sampleImage('#e6d9cf')} title="ニット・カーディガン" {...styleProps} />
        <CategoryLine
          image={sampleImage('#d5dccb')}
          title="Everything Else That Is Warm, and Made to Be Worn Outdoors"
          {...styleProps}
        />
      </View>
    </Sample>
    <Sample name="Titles only, and a custom accessory">
      <View>
        <CategoryLine title="Coats" {...styleProps} />
        <CategoryLine renderAccessory={() => <Text>12</Text>} title="Accessories" />
      </View>
    </Sample>
  </ComponentPreview>
);
