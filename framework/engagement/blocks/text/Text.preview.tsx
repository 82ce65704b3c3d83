import { BlockPage } from '@framework/engagement/blocks/previews/BlockPage';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';

const inset = { paddingHorizontal: 16 };
const title = { fontSize: 22, fontWeight: '600' };
const small = { color: '#565555', fontSize: 14, lineHeight: 20 };
const eyebrow = {
  enabled: true,
  text: 'NEW IN',
  textStyle: { color: '#8a4b2a', fontSize: 12, letterSpacing: 1 },
};
const button = {
  text: 'Shop linen',
  buttonStyle: { backgroundColor: '#1f2022', borderRadius: 22, paddingHorizontal: 20, paddingVertical: 12 },
  textStyle: { color: '#fff', fontSize: 14 },
};
const icon = { source: sampleImage(), iconWidth: 64, iconSpacing: 12, ratio: '0.8' };
const about = 'Washed twice, so that it is soft from the first day on.';

export default () => (
  <BlockPage
    blocks={{
      'Text: with a shopper’s name and a second line': {
        private_type: 'Text',
        text: 'Good morning, {{firstName}}',
        textStyle: title,
        containerStyle: inset,
        subtitle: { text: about, textStyle: small },
      },
      'Text: in the shopper’s language': {
        private_type: 'Text',
        text: 'The linen edit',
        localization: [{ language: 'ja', value: 'リネン・コレクション' }],
        textStyle: title,
        containerStyle: inset,
      },
      Divider: {
        private_type: 'Divider',
        options: { thickness: 1, color: '#d5d5d5' },
        containerStyle: inset,
      },
      TextBanner: {
        private_type: 'TextBanner',
        containerStyle: { ...inset, gap: 8 },
        contents: {
          Eyebrow: eyebrow,
          Text: { text: 'Linen for warm days', textStyle: title },
          CTA: { ...button, containerStyle: { justifyContent: 'flex-start' } },
        },
      },
      TextWithIcon: {
        private_type: 'TextWithIcon',
        containerStyle: inset,
        contents: {
          Image: icon,
          Title: { text: 'Linen', textStyle: { fontSize: 16, fontWeight: '600' } },
          Subtitle: { text: about, textStyle: small },
        },
      },
      'IconText: with an arrow and a line under it': {
        private_type: 'IconText',
        containerStyle: { ...inset, paddingBottom: 16 },
        contents: {
          Image: icon,
          Eyebrow: eyebrow,
          Text: { text: 'How to wash linen', textStyle: { fontSize: 16 } },
          Icon: {},
          Divider: { options: { thickness: 1, color: '#d5d5d5' } },
        },
      },
      'IconText: image on the right, at the top, with a button': {
        private_type: 'IconText',
        containerStyle: inset,
        imageAlignment: 'right',
        verticalAlignment: 'top',
        contents: {
          Image: icon,
          Text: { text: `How to wash linen. ${about}`, textStyle: small },
          CTA: { ...button, enabled: true, containerStyle: { justifyContent: 'flex-start', marginTop: 8 } },
        },
      },
      TitleWithLink: {
        private_type: 'TitleWithLink',
        containerStyle: inset,
        contents: {
          Text: { text: 'For your wardrobe', textStyle: { fontSize: 18, fontWeight: '600' } },
          TextLink: {
            enabled: true,
            text: 'See all',
            link: '/shop',
            textStyle: { ...small, textDecorationLine: 'underline' },
          },
        },
      },
      TextWithButton: {
        private_type: 'TextWithButton',
        containerStyle: inset,
        textFlex: '2',
        contents: { Text: { text: about, textStyle: small }, CTA: button },
      },
      'TextWithButton: a button that fills its share': {
        private_type: 'TextWithButton',
        containerStyle: inset,
        contents: {
          Text: { text: about, textStyle: small },
          CTA: { ...button, buttonStyle: { ...button.buttonStyle, width: '100%' } },
        },
      },
    }}
    name="Text blocks"
  />
);
