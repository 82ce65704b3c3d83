import '@framework/engagement/blocks/registerBlocks';
import { PostBlocks } from '@framework/engagement/render/renderBlock';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { ScrollView, View } from 'react-native';

const source = sampleImage();
const ratio = { ratio: 1.5, useRatio: true };
const text = (content: string) => ({ private_type: 'Text', text: content });
const image = (altText: string, more = {}) => ({ private_type: 'Image', altText, source, ...more });

const row = {
  private_type: 'ComponentRow',
  items: [
    image('Badge', { imageStyle: { height: 40, width: 40 } }),
    text('A sentence that needs more room than there is beside a picture'),
  ],
  options: {},
};

const images = [
  image('Picture', ratio),
  {
    ...image('Picture with words', ratio),
    private_type: 'ImageWithOverlay',
    containerStyle: { paddingLeft: 8, paddingRight: 8 },
    textOverlay: { enabled: true, items: [text('Linen')], options: { verticalAlignment: 'bottom' } },
  },
];
const blocks = [
  ...images,
  { private_type: 'Video', accessibilityLabel: 'Film', source: { ratio: 1.5, src: 'https://a.test/a.mp4' } },
  {
    private_type: 'ImageGrid',
    items: [1, 2, 3].map((number) => ({ altText: `Item ${number}`, ratio: 1.5, source })),
    options: { spaceBetweenHorizontal: 10 },
  },
  { private_type: 'SideBySideImages', items: [image('Left'), image('Right')] },
  row,
];

const sides = { paddingLeft: 16, paddingRight: 16 };
const padded = { padding: 24 };
const containers = {
  Post: { private_type: 'Card', containerStyle: sides, plainCard: true, private_blocks: blocks },
  Container: { private_type: 'Container', containerStyle: padded, items: blocks },
  'Container in a post': {
    private_type: 'Card',
    containerStyle: sides,
    plainCard: true,
    private_blocks: [{ private_type: 'Container', containerStyle: padded, items: blocks }],
  },
  Banner: { private_type: 'DismissibleBanner', containerStyle: padded, id: 'banner', items: images },
  Column: {
    private_type: 'FlexView',
    contents: {
      left: { items: [...images, row] },
      right: { containerStyle: sides, items: [...images, row] },
    },
  },
  Centered: { private_type: 'Container', containerStyle: { ...padded, alignItems: 'center' }, items: blocks },
  Note: {
    private_type: 'SimpleCard',
    containerStyle: sides,
    contents: {
      Avatar: { source, imageStyle: { height: 44, width: 44 } },
      Date: text('Harbor Street, menswear, and now and then a Saturday at the till'),
      CTA: text('A button that says in many words what else there is to be read'),
    },
  },
  Event: {
    private_type: 'EventCard',
    containerStyle: { padding: 20 },
    contents: {
      CTA: text('Details'),
      Where: text('Upstairs, behind the denim bar, where the long table stands'),
    },
  },
  'Many words': {
    ...image('Crowded', { ratio: 3, useRatio: true }),
    private_type: 'ImageWithOverlay',
    textOverlay: {
      enabled: true,
      items: [{ ...text('Words that need more room than the picture has. '.repeat(8)) }],
      options: { verticalAlignment: 'bottom', verticalDistanceFromEdge: 20 },
    },
  },
};

/** A page with images and videos in boxes with padding. The page's width is in its URL. */
export default function Images() {
  const width = Number(new URLSearchParams(location.search).get('width'));
  return (
    <ScrollView contentContainerStyle={{ width }}>
      {Object.entries(containers).map(([name, container]) => (
        <View accessibilityLabel={name} key={name}>
          <PostBlocks blocks={[container]} />
        </View>
      ))}
    </ScrollView>
  );
}
