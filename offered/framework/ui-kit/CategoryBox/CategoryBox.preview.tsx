import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { View } from 'react-native';
import { CategoryBox } from './CategoryBox';

const ROW = { flexDirection: 'row', gap: 12 } as const;
const image = { image: sampleImage(), imageStyle: { height: 120, width: 90 }, style: { flex: 1 } };

export default () => (
  <ComponentPreview name="CategoryBox">
    <Sample name="With an image">
      <View style={ROW}>
        <CategoryBox title="シャツ・ブラウス" {...image} />
        <CategoryBox title="Shirts and Blouses for Every Day" {...image} />
      </View>
    </Sample>
    <Sample name="The title alone">
      <View style={ROW}>
        <CategoryBox title="Coats" {...image} showImage={false} />
        <CategoryBox style={{ flex: 1 }} title="Accessories" titleStyle={{ fontWeight: '400' }} />
      </View>
    </Sample>
  </ComponentPreview>
);
