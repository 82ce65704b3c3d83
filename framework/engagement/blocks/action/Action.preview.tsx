import { BlockPage } from '@framework/engagement/blocks/previews/BlockPage';

const inset = { paddingHorizontal: 16 };
/** The styles of a dark button that takes the available width. */
const full = {
  buttonStyle: {
    alignItems: 'center',
    backgroundColor: '#1f2022',
    borderRadius: 22,
    flexGrow: 1,
    paddingVertical: 12,
  },
  textStyle: { color: '#fff', fontSize: 14 },
};
const outlined = {
  buttonStyle: { ...full.buttonStyle, backgroundColor: '#fff', borderColor: '#1f2022', borderWidth: 1 },
  textStyle: { ...full.textStyle, color: '#1f2022' },
};
const women = { ...full, text: 'Women', localization: [{ language: 'ja', value: 'レディース' }] };
const men = { ...outlined, text: 'Men' };

export default () => (
  <BlockPage
    blocks={{
      CTA: { private_type: 'CTA', ...women, containerStyle: inset },
      'CTA: with an arrow': {
        private_type: 'CTA',
        text: 'Read the story',
        icon: { type: 'rightArrow' },
        containerStyle: { ...inset, justifyContent: 'flex-start' },
      },
      'CTA: half as wide as its parent': {
        private_type: 'CTA',
        text: 'Read the story',
        ...full,
        buttonStyle: { ...full.buttonStyle, flexGrow: 0, width: '50%' },
        containerStyle: inset,
      },
      'CTA: a text that exceeds the height': {
        private_type: 'CTA',
        text: 'お気に入りのリストに追加して、入荷のお知らせを受け取る',
        ...full,
        buttonStyle: { ...full.buttonStyle, height: 40 },
        containerStyle: inset,
      },
      TwinCTA: {
        private_type: 'TwinCTA',
        buttonSpacing: { marginLeft: 12 },
        containerStyle: inset,
        contents: { leftCTA: women, rightCTA: men },
      },
      StackedButtons: {
        private_type: 'StackedButtons',
        buttonSpacing: { marginBottom: 12 },
        containerStyle: inset,
        contents: { topCTA: women, bottomCTA: men },
      },
      'StackedButtons: buttons that exceed the height': {
        private_type: 'StackedButtons',
        containerStyle: { ...inset, height: 60 },
        contents: { topCTA: women, bottomCTA: men },
      },
      CTARow: {
        private_type: 'CTARow',
        containerStyle: { ...inset, gap: 8 },
        items: [women, men, { ...outlined, text: 'Kids' }],
      },
      Share: { private_type: 'Share', message: 'The linen edit', url: 'https://www.corla.test/linen' },
    }}
    name="Action blocks"
  />
);
