import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { samplePicture } from '@framework/ui-kit/previews/samplePicture';
import { View } from 'react-native';
import { CategoryBox } from './CategoryBox';

const ROW = { flexDirection: 'row', gap: 12 } as const;
const picture = { image: samplePicture(), imageStyle: { height: 120, width: 90 }, style: { flex: 1 } };

export default () => (
  <KitPage name="CategoryBox">
    <Sample name="With a picture">
      <View style={ROW}>
        <CategoryBox title="シャツ・ブラウス" {...picture} />
        <CategoryBox title="Shirts and Blouses for Every Day" {...picture} />
      </View>
    </Sample>
    <Sample name="The title alone">
      <View style={ROW}>
        <CategoryBox title="Coats" {...picture} showImage={false} />
        <CategoryBox style={{ flex: 1 }} title="Accessories" titleStyle={{ fontWeight: '400' }} />
      </View>
    </Sample>
  </KitPage>
);
