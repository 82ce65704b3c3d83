import { BlockPage } from '@framework/engagement/blocks/previews/BlockPage';
import { scenery } from '@framework/engagement/blocks/previews/scenery';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';

const inset = { marginLeft: 16, marginRight: 16 };
const title = { fontSize: 20, fontWeight: '600', lineHeight: 26 };
const small = { color: '#565555', fontSize: 14, lineHeight: 20 };
const button = {
  text: 'Read more',
  icon: { type: 'rightArrow' },
  containerStyle: { justifyContent: 'flex-start' },
  textStyle: { fontSize: 14, fontWeight: '600' },
};
const Image = { source: scenery, useRatio: true, ratio: '1.6' };
const Text = {
  text: 'Linen for warm days',
  localization: [{ language: 'ja', value: '暑い日のリネン' }],
  textStyle: title,
  containerStyle: { paddingVertical: 8 },
};
const story = { private_blocks: [] };

export default () => (
  <BlockPage
    blocks={{
      Card: {
        private_type: 'Card',
        containerStyle: { ...inset, backgroundColor: '#f4f1ec', padding: 16 },
        story,
        private_blocks: [
          { private_type: 'Text', ...Text },
          { private_type: 'Text', text: 'Washed twice, and soft from the first day on.', textStyle: small },
          { private_type: 'CTA', ...button, containerStyle: { ...button.containerStyle, marginTop: 12 } },
        ],
      },
      'Card: content that exceeds the height': {
        private_type: 'Card',
        containerStyle: { ...inset, backgroundColor: '#f4f1ec', height: 40, padding: 16 },
        private_blocks: [
          { private_type: 'Text', ...Text },
          { private_type: 'Text', text: 'Washed twice, and soft from the first day on.', textStyle: small },
        ],
      },
      ImageCard: {
        private_type: 'ImageCard',
        containerStyle: inset,
        contents: { Image, Text, CTA: button },
        story,
      },
      FeaturedTopCard: {
        private_type: 'FeaturedTopCard',
        contents: {
          Image,
          Text: { ...Text, containerStyle: { ...inset, paddingVertical: 8 } },
          CTA: { ...button, containerStyle: { ...button.containerStyle, ...inset } },
        },
      },
      SimpleCard: {
        private_type: 'SimpleCard',
        containerStyle: { ...inset, gap: 12 },
        contents: {
          Avatar: { source: sampleImage(), imageStyle: { borderRadius: 20, height: 40, width: 40 } },
          Username: { text: 'June', textStyle: { fontWeight: '600' } },
          Date: { text: '1 May', textStyle: small },
          Text: { text: 'Wore it all summer.', textStyle: small },
          Image: { ...Image, outerContainerStyle: inset },
          Share: { message: 'June’s summer' },
          CTA: button,
        },
      },
      Event: {
        private_type: 'Event',
        containerStyle: inset,
        eventInfo: {
          when: { date: 'Saturday, 1 May', time: '18:00' },
          where: 'Corla Daikanyama, Tokyo',
          why: 'See the linen edit before everybody else, and have yours embroidered.',
        },
        textStyle: small,
      },
      EventCard: {
        private_type: 'EventCard',
        containerStyle: { backgroundColor: '#f4f1ec', marginRight: 16, minHeight: 180, padding: 16 },
        contents: {
          Title: { text: 'An evening of linen', textStyle: title },
          When: { textDate: 'Saturday, 1 May', textTime: 'From six', textStyle: small },
          Where: { text: 'Daikanyama', textStyle: small },
          CTA: button,
          Image: { source: sampleImage(), imageStyle: { height: 130, width: 100 } },
        },
      },
    }}
    name="Cards"
  />
);
