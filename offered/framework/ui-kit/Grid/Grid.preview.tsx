import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { types } from '@framework/ui-kit/style/palette';
import { Text } from '@platform/media/text';
import type { ComponentProps } from 'react';
import { Image, View } from 'react-native';
import { Grid } from './Grid';
import { FullWidth } from './gridItem';

export default () => (
  <ComponentPreview name="Grid">
    <Grids />
  </ComponentPreview>
);

const shirts = [
  'Linen Shirt',
  'オーガニックコットンのシャツ',
  'Oxford Shirt with a Button-Down Collar',
  'Polo',
  'Tee',
];

function Grids() {
  const { textColor, surfaceColor } = useBackground();
  const note = (
    <Text style={[types.small, { backgroundColor: surfaceColor, color: textColor, padding: 12 }]}>
      Free returns within 30 days
    </Text>
  );
  return (
    <>
      <Sample name="Two columns, with header and footer">
        <Shirts
          renderFooter={() => <View style={{ marginTop: 12 }}>{note}</View>}
          renderHeader={() => <View style={{ marginBottom: 12 }}>{note}</View>}
        />
      </Sample>
      <Sample name="Three columns, with the first item spanning two">
        <Shirts columns={3} columnWidthTable={{ 0: 2 }} />
      </Sample>
      <Sample name="Incomplete rows stretched, and another element between the items">
        <Shirts
          autoFit
          data={[...shirts.slice(0, 1), <FullWidth key="note">{note}</FullWidth>, ...shirts.slice(1, 3)]}
        />
      </Sample>
      <Sample name="Many items, in a scrolling grid">
        <Shirts
          data={Array.from({ length: 400 }, (_, index) => `Shirt ${index + 1}`)}
          gridContainerStyle={{ gap: 12, height: 240 }}
          listViewProps={{ nestedScrollEnabled: true }}
        />
      </Sample>
    </>
  );
}

const BACKGROUND = '#d7dfe0';
const SIZE = { height: 110, width: 110 };

function Shirts(props: Partial<ComponentProps<typeof Grid<string>>>) {
  const { textColor } = useBackground();
  return (
    <Grid
      data={shirts}
      gridContainerStyle={{ gap: 12 }}
      listViewProps={{ scrollEnabled: false }}
      renderItem={({ item }) => (
        <View style={{ gap: 6 }}>
          <Image
            resizeMode="contain"
            source={sampleImage(BACKGROUND, SIZE)}
            style={{ backgroundColor: BACKGROUND, height: SIZE.height, width: '100%' }}
          />
          <Text style={[types.caption, { color: textColor }]}>{item}</Text>
        </View>
      )}
      {...props}
    />
  );
}
