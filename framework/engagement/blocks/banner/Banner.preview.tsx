import { BlockPage } from '../previews/BlockPage';
import { scenery } from '../previews/scenery';

const words = (text: string, color = '#1f2022') => ({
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
        items: [words('Members see the linen edit first'), words('会員限定の先行販売')],
      },
      'DismissibleBanner: on a picture, its content at the bottom': {
        private_type: 'DismissibleBanner',
        backgroundImage: { source: scenery },
        containerStyle: { ...inset, borderRadius: 12, height: 180 },
        items: [words('Linen for warm days', '#fff')],
        link: '/shop',
        useBackground: true,
        verticalAlignment: 'bottom',
      },
    }}
    name="Dismissible banner"
  />
);
