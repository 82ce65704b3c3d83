import { BlockPage } from '@framework/engagement/blocks/previews/BlockPage';
import { scenery } from '@framework/engagement/blocks/previews/scenery';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';

const source = sampleImage();
const sides = { paddingLeft: 16, paddingRight: 16 };
const white = { color: '#fff', fontSize: 22, fontWeight: '600' };
const gradientImage = {
  uri: `data:image/svg+xml,${encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="14"><defs><linearGradient id="a" x2="0" y2="1"><stop stop-opacity="0"/><stop offset="1" stop-opacity=".6"/></linearGradient></defs><rect width="40" height="14" fill="url(#a)"/></svg>',
  )}`,
};
const shirt = (background: string, header: string) => ({
  source: sampleImage(background),
  ratio: 0.8,
  showText: true,
  header: { value: header },
  text: { value: 'From $49' },
});

export default () => (
  <BlockPage
    blocks={{
      'Image: by its ratio': {
        private_type: 'Image',
        source,
        useRatio: true,
        ratio: '1.5',
        containerStyle: sides,
      },
      'Image: without a ratio': { private_type: 'Image', source, containerStyle: sides },
      'Image: of a fixed width, at the right': {
        private_type: 'Image',
        source,
        useRatio: true,
        ratio: 1,
        fixedWidth: 120,
        fixedAlignment: 'right',
      },
      'ImageWithOverlay: with a gradient, and texts at the bottom left': {
        private_type: 'ImageWithOverlay',
        source: scenery,
        useRatio: true,
        ratio: 1,
        borderRadius: 12,
        containerStyle: sides,
        gradient: { enabled: true, source: gradientImage, imageStyle: { height: 140 } },
        textOverlay: {
          enabled: true,
          items: [
            { private_type: 'Text', text: 'Linen for warm days', textStyle: white },
            { private_type: 'Text', text: '暑い日のリネン', textStyle: { color: '#fff' } },
          ],
          options: {
            horizontalAlignment: 'left',
            horizontalLeftDistanceFromEdge: '20',
            verticalAlignment: 'bottom',
            verticalDistanceFromEdge: 24,
          },
        },
      },
      'ImageWithOverlay: without a ratio': {
        private_type: 'ImageWithOverlay',
        source: scenery,
        containerStyle: sides,
        textOverlay: {
          enabled: true,
          items: [{ private_type: 'Text', text: 'Linen for warm days', textStyle: white }],
        },
      },
      ImageWithText: {
        private_type: 'ImageWithText',
        containerStyle: sides,
        contents: {
          Image: { source, useRatio: true, ratio: 2 },
          Text: { text: 'A shirt that gets better', containerStyle: { paddingTop: 8 } },
        },
      },
      SideBySideImages: {
        private_type: 'SideBySideImages',
        containerStyle: sides,
        items: ['#d7dfe0', '#e7dccb', '#cfd8c8'].map((background) => ({
          private_type: 'Image',
          source: sampleImage(background),
          useRatio: true,
          ratio: 1,
        })),
      },
      'ImageGrid: three columns': {
        private_type: 'ImageGrid',
        containerStyle: sides,
        headerStyle: { fontSize: 14, fontWeight: '600' },
        options: {
          numColumns: 3,
          spaceBetweenHorizontal: 10,
          spaceBetweenVertical: 16,
          textPadding: { paddingTop: 8 },
        },
        items: [
          shirt('#d7dfe0', 'Linen shirt'),
          shirt('#e7dccb', 'Wool coat with a hood'),
          shirt('#cfd8c8', 'Tee'),
          shirt('#e0d3d7', 'シルクドレス'),
        ],
      },
      FullScreenImageCard: {
        private_type: 'FullScreenImageCard',
        containerStyle: { height: 480 },
        isNew: true,
        contents: {
          Image: { source: scenery },
          Eyebrow: { text: 'THE LINEN EDIT', textStyle: { color: '#fff', fontSize: 12 } },
          Headline: { text: 'Made for warm days', textStyle: white },
        },
      },
    }}
    name="Image blocks"
  />
);
