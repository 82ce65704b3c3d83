import { BlockPage } from '@framework/engagement/blocks/previews/BlockPage';
import { scenery } from '@framework/engagement/blocks/previews/scenery';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';

const createText = (text: string, color = '#1f2022') => ({
  private_type: 'Text',
  text,
  textStyle: { color, fontSize: 16 },
});
const image = { private_type: 'Image', source: sampleImage(), useRatio: true, ratio: '0.8' };
const chip = (text: string) => ({
  ...createText(text),
  containerStyle: { backgroundColor: '#eee9e2', borderRadius: 16, marginRight: 8, padding: 8 },
});
const inset = { paddingHorizontal: 16 };

export default () => (
  <BlockPage
    blocks={{
      Container: {
        private_type: 'Container',
        containerStyle: { backgroundColor: '#f4f1ec', marginLeft: 16, marginRight: 16, padding: 16 },
        items: [
          createText('Linen for warm days'),
          createText('Washed twice, and soft from the first day on.'),
        ],
      },
      'Container: with a background image, content at the bottom': {
        private_type: 'Container',
        backgroundImage: { source: scenery },
        containerStyle: { borderRadius: 12, height: 220, marginLeft: 16, marginRight: 16, padding: 16 },
        items: [createText('Linen for warm days', '#fff')],
        useBackground: true,
        verticalAlignment: 'bottom',
      },
      'Container: content that exceeds the height': {
        private_type: 'Container',
        containerStyle: { backgroundColor: '#f4f1ec', height: 40, padding: 16 },
        items: [
          createText('Linen for warm days'),
          createText('Washed twice, and soft from the first day on.'),
        ],
        verticalAlignment: 'center',
      },
      'ComponentRow: at the right': {
        private_type: 'ComponentRow',
        containerStyle: inset,
        items: [chip('Linen'), chip('コットン')],
        options: { horizontalAlignment: 'right' },
      },
      'ComponentRow: a button beside a longer text': {
        private_type: 'ComponentRow',
        containerStyle: inset,
        items: [
          createText('Members see the linen a day before everybody else, and pay no shipping for it.'),
          {
            private_type: 'CTA',
            text: 'Join now',
            buttonStyle: { backgroundColor: '#1f2022', marginLeft: 12, padding: 12 },
            textStyle: { color: '#fff' },
          },
        ],
      },
      'ComponentRow: a price and a row beside a longer text': {
        private_type: 'ComponentRow',
        containerStyle: inset,
        items: [
          createText('Washed twice, and soft from the first day on.'),
          createText('$149'),
          { private_type: 'ComponentRow', items: [chip('New')] },
        ],
      },
      'ComponentRow: scrolls': {
        private_type: 'ComponentRow',
        items: ['Linen', 'Cotton', 'Wool', 'Silk', 'Denim', 'Corduroy', 'Cashmere'].map(chip),
        options: { scrollable: true },
      },
      'FlexView: columns with a third and two thirds of the width': {
        private_type: 'FlexView',
        containerStyle: { paddingLeft: 16, paddingRight: 16 },
        contents: {
          left: { options: { flex: 1 }, items: [image] },
          right: {
            options: { flex: 2, horizontalAlignment: 'left', verticalAlignment: 'center' },
            containerStyle: { paddingLeft: 12 },
            items: [createText('A shirt that gets better'), createText('with every summer')],
          },
        },
      },
    }}
    name="Layout blocks"
  />
);
