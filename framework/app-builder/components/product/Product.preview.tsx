import { bind } from '@framework/app-builder/testing/bind';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { component } from '../previews/component';
import { PublishedPage } from '../previews/PublishedPage';

const TEXT_COLOR = '#1f2022';
const BACKGROUND = '#e7dccb';

type PageElement = ReturnType<typeof component>;

const text = (value: string, style: object = {}) =>
  component('SerializableText', {
    style: { color: TEXT_COLOR, fontSize: 15, lineHeight: 22, ...style },
    text: bind(value),
  });
const row = (...children: readonly PageElement[]) =>
  component(
    'SerializableView',
    { style: { alignItems: 'center', flexDirection: 'row', gap: 12 } },
    ...children,
  );

const sizes = Object.entries({ 36: '48', 38: '48', 40: '54' });
const shirt = {
  id: 'shirt',
  title: 'Linen shirt',
  image: sampleImage(BACKGROUND),
  options: [{ name: 'Size', values: sizes.map(([value]) => ({ value })) }],
  variants: sizes.map(([value, price]) => ({ optionValues: [{ name: 'Size', value }], price })),
};
const sources = { legacy: { shop: { fetchProduct: async () => shirt } } };
const commerceDataSource = { selectedSource: 'shop', id: { value: 'shirt' } };

const isSelected = bind('{{ $(ProductZone).selectedOptions.Size | onError :"" | isEqualTo :$this.value }}');
const pill = (condition: object, color: string, backgroundColor: string) =>
  component(
    'SerializableView',
    {
      ...condition,
      style: {
        backgroundColor,
        borderColor: TEXT_COLOR,
        borderRadius: 22,
        borderWidth: 1,
        padding: 10,
        width: 64,
      },
    },
    text('{{ $this.value }}', { color, textAlign: 'center' }),
  );
const quantityButton = (trigger: string, sign: string) =>
  component(
    trigger,
    { style: { alignItems: 'center', height: 44, justifyContent: 'center', width: 44 } },
    text(sign, { fontSize: 22 }),
  );

const layout = component(
  'RootComponent',
  {},
  component(
    'ProductZone',
    { commerceDataSource },
    component(
      'SerializableView',
      { slot: 'success', style: { gap: 16, padding: 16 } },
      component('SerializableImage', {
        source: bind('{{ $(ProductZone).image.uri }}'),
        style: { aspectRatio: 0.9, width: '100%' },
      }),
      text('{{ $(ProductZone).title }}', { fontSize: 22, lineHeight: 28 }),
      text('{{ $(ProductZone).selectedVariants[0].price | currency :"USD" }}'),
      component(
        'SerializableRepeater',
        { data: bind('{{ $(ProductZone).options[0].values }}'), numColumns: 4 },
        component(
          'SelectOptionTrigger',
          { name: 'Size', style: { paddingRight: 12 }, value: bind('{{ $this.value }}') },
          pill({ if: isSelected }, '#fff', TEXT_COLOR),
          pill({ else: isSelected }, TEXT_COLOR, '#fff'),
        ),
      ),
      row(
        quantityButton('DecrementQuantityTrigger', '−'),
        text('{{ $(ProductZone).quantity }}'),
        quantityButton('IncrementQuantityTrigger', '+'),
      ),
      component(
        'AddToCartTrigger',
        { style: { backgroundColor: TEXT_COLOR, borderRadius: 6, padding: 14 } },
        text('Add to bag', { color: '#fff', textAlign: 'center' }),
      ),
    ),
  ),
);

export default () => <PublishedPage layout={layout} sources={sources} />;
