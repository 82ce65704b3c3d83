import { BlockPage } from '@framework/engagement/blocks/previews/BlockPage';
import { scenery } from '@framework/engagement/blocks/previews/scenery';

const createText = (text: string, color = '#1f2022') => ({
  private_type: 'Text',
  text,
  textStyle: { color, fontSize: 16 },
});
const inset = { marginLeft: 16, marginRight: 16, marginTop: 8, padding: 16 };

export default () => (
  <BlockPage
    blocks={{
      DismissibleBanner: {
        private_type: 'DismissibleBanner',
        containerStyle: { ...inset, backgroundColor: '#f4f1ec' },
        iconColor: 'dark',
        items: [createText('Members see the linen edit first'), createText('会員限定の先行販売')],
      },
      'DismissibleBanner: with a background image, content at the bottom': {
        private_type: 'DismissibleBanner',
        backgroundImage: { source: scenery },
        containerStyle: { ...inset, borderRadius: 12, height: 180 },
        items: [createText('Linen for warm days', '#fff')],
        link: '/shop',
        useBackground: true,
        verticalAlignment: 'bottom',
      },
    }}
    name="Dismissible banner"
  />
);
