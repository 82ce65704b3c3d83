import '@framework/engagement/blocks/registerBlocks';
import { PostBlocks } from '@framework/engagement/render/renderBlock';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { ScrollView, View } from 'react-native';

const source = sampleImage();
const fullHeight = { height: '100%' };
const text = { private_type: 'Text', text: 'Linen' };
const logo = (imageStyle: object) => ({ private_type: 'Image', altText: 'Logo', imageStyle, source });
const row = (...items: object[]) => ({ private_type: 'ComponentRow', items });
const button = (more = {}) => ({ private_type: 'CTA', text: 'Shop', ...more });

const atRight = { marginLeft: 'auto' };
const narrowText = { ...text, containerStyle: { width: 60 } };

/** Posts whose editors set the position or the size of something. */
const posts = {
  'an image that fills a card': {
    private_type: 'Card',
    containerStyle: { height: 120, padding: 10 },
    private_blocks: [{ ...logo(fullHeight), containerStyle: fullHeight }],
  },
  'an image that fills a container': {
    private_type: 'Container',
    containerStyle: { height: 120 },
    items: [logo(fullHeight)],
  },
  'a logo as wide as it is high': row(logo({ height: 44, aspectRatio: 1 }), text),
  'a logo with a share of a row': row(logo({ height: 44, width: '30%' }), text),
  'a logo in the middle': {
    private_type: 'Card',
    private_blocks: [logo({ alignSelf: 'center', height: 44, width: '50%' })],
  },
  'a logo in a narrow card': {
    private_type: 'Card',
    containerStyle: { width: 200 },
    private_blocks: [logo({ height: 44, width: '50%' })],
  },
  'a text at the bottom': {
    private_type: 'Container',
    containerStyle: { height: 120, justifyContent: 'flex-end' },
    items: [{ ...text, textStyle: { lineHeight: 20 } }],
  },
  'a text centered above the covered bottom of its image': {
    private_type: 'ImageWithOverlay',
    imageStyle: { height: 120 },
    source,
    textOverlay: {
      enabled: true,
      items: [{ ...text, textStyle: { lineHeight: 20 } }],
      options: { coveredHeight: 60, verticalAlignment: 'center' },
    },
  },
  'a button under a text that grows': {
    private_type: 'Card',
    containerStyle: { height: 120 },
    private_blocks: [{ ...text, containerStyle: { flex: 1 } }, button({ textStyle: { lineHeight: 20 } })],
  },
  'a box that takes the rest of a card': {
    private_type: 'Card',
    containerStyle: { height: 120 },
    private_blocks: [
      { ...text, textStyle: { lineHeight: 20 } },
      {
        private_type: 'Container',
        containerStyle: { flex: 1, justifyContent: 'flex-end' },
        items: [button({ textStyle: { lineHeight: 20 } })],
      },
    ],
  },
  'two texts that share the row of a card': {
    private_type: 'Card',
    containerStyle: { flexDirection: 'row' },
    private_blocks: [
      { ...text, containerStyle: { flex: 1 } },
      { ...text, containerStyle: { flex: 1 }, text: 'Wool' },
    ],
  },
  'two images in the row of a card': {
    private_type: 'Card',
    containerStyle: { flexDirection: 'row' },
    private_blocks: [logo({ height: 44 }), logo({ height: 44 })],
  },
  'a text with half of a centered card': {
    private_type: 'Card',
    containerStyle: { alignItems: 'center' },
    private_blocks: [{ ...text, containerStyle: { width: '50%' } }],
  },
  'a title and its link in a narrow card': {
    private_type: 'Card',
    containerStyle: { width: 150 },
    private_blocks: [
      {
        private_type: 'TitleWithLink',
        contents: { Text: text, TextLink: { enabled: true, text: 'All of the new arrivals' } },
      },
    ],
  },
  'a text after a title and its link': {
    private_type: 'Card',
    containerStyle: { flexDirection: 'row', justifyContent: 'flex-end' },
    private_blocks: [
      { private_type: 'TitleWithLink', contents: { Text: text } },
      { ...text, containerStyle: { width: 60 }, text: 'Wool' },
    ],
  },
  'a text above the button of a narrow card': {
    private_type: 'Card',
    containerStyle: { width: 150 },
    private_blocks: [
      {
        private_type: 'TextWithButton',
        contents: {
          Text: { text: 'Washed', textStyle: { lineHeight: 20 } },
          CTA: button({ buttonStyle: { width: 120 } }),
        },
      },
    ],
  },
  'an icon in the middle of a box that begins at the left': {
    private_type: 'Container',
    containerStyle: { alignItems: 'flex-start' },
    items: [
      {
        private_type: 'IconText',
        containerStyle: { alignSelf: 'center', width: 100 },
        contents: { Text: text },
      },
    ],
  },
  'an icon at the right': {
    private_type: 'IconText',
    containerStyle: atRight,
    contents: { Text: narrowText },
  },
  'a title at the right': {
    private_type: 'TitleWithLink',
    containerStyle: atRight,
    contents: { Text: narrowText },
  },
  'a text and its button at the right': {
    private_type: 'TextWithButton',
    containerStyle: atRight,
    contents: { Text: narrowText, CTA: button({ buttonStyle: { width: 60 } }) },
  },
  'a button beside a long text': {
    private_type: 'Container',
    containerStyle: { alignItems: 'center', padding: 40 },
    items: [
      {
        private_type: 'TextWithButton',
        contents: {
          Text: { text: 'Washed twice, and as soft as the finest wool' },
          CTA: button({ buttonStyle: { width: 220 } }),
        },
      },
    ],
  },
  'a banner lower than its content': {
    private_type: 'Container',
    backgroundImage: { imageStyle: { height: 30 }, source },
    items: [logo({ height: 44, width: 44 }), logo({ height: 44, width: 44 })],
    useBackground: true,
  },
  'a word beside a short button': {
    private_type: 'Container',
    containerStyle: { alignSelf: 'center' },
    items: [
      {
        private_type: 'TextWithButton',
        contents: { Text: { text: 'Accessories', textStyle: { lineHeight: 20 } }, CTA: button() },
      },
    ],
  },
};

export default function PositionedPosts() {
  return (
    // The system bars cover the edges.
    <ScrollView contentContainerStyle={{ paddingVertical: 48 }}>
      {Object.entries(posts).map(([name, post]) => (
        <View accessibilityLabel={name} key={name}>
          <PostBlocks blocks={[post]} />
        </View>
      ))}
    </ScrollView>
  );
}
