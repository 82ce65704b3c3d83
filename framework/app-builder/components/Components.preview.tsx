import { env } from '@framework/env/env';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { bind } from '../testing/bind';
import { component } from './previews/component';
import { PublishedPage } from './previews/PublishedPage';
import { strings } from './previews/strings';

const TEXT_COLOR = '#1f2022';
const GREY = '#6b6d70';
const BORDER_COLOR = '#dddddd';
const BACKGROUND = '#f3f1ec';

const text = (value: unknown, style: object = {}) =>
  component('SerializableText', {
    style: { color: TEXT_COLOR, fontSize: 15, lineHeight: 22, ...style },
    text: value,
  });
const title = (value: string) => text(value, { fontSize: 19, fontWeight: '600', lineHeight: 26 });
const small = (value: unknown) => text(value, { color: GREY, fontSize: 13, lineHeight: 18 });

const section = (name: string, ...children: readonly ReturnType<typeof component>[]) =>
  component('SerializableView', { style: { gap: 12, paddingHorizontal: 16 } }, title(name), ...children);

/** Lets the horizontal lists of this sample page reach the edges of the screen. */
const fullWidth = { marginHorizontal: -16 };

const backgrounds = ['#d7dfe0', '#e7dccb', '#cfd8c8', '#e3d3d0', '#d9d6e3'];
const products = strings.products.map((name, index) => ({
  id: `${index}`,
  isNew: index === 2,
  name,
  photo: sampleImage(backgrounds[index]).uri,
  price: `$${48 + 20 * index}`,
}));
const image = component('SerializableImage', {
  source: bind('{{ $this.photo }}'),
  style: { aspectRatio: 0.9, borderRadius: 6, width: '100%' },
});
const tile = [
  component(
    'SerializableView',
    { style: { gap: 4 } },
    image,
    small(bind('{{ $this.name }}')),
    text(bind('{{ $this.price }}')),
  ),
];
const narrowTile = [component('SerializableView', { style: { marginRight: 12, width: 120 } }, ...tile)];

const repeater = (props: object, ...children: readonly ReturnType<typeof component>[]) =>
  component('SerializableRepeater', { data: products, ...props }, ...children);

const size = (name: string) =>
  component(
    'SerializableView',
    {
      style: {
        borderColor: BORDER_COLOR,
        borderRadius: 20,
        borderWidth: 1,
        paddingHorizontal: 18,
        paddingVertical: 9,
      },
    },
    text(name),
  );

const isCurrent = '$this.tabID | isEqualTo :{{ $parent[1].currentTab }}';
const tab = (name: string, index: number) =>
  component(
    'TabTrigger',
    { style: { paddingVertical: 10 }, tabID: index + 1 },
    text(name, { fontWeight: '600' }),
    component('SerializableDivider', {
      if: bind(`{{ ${isCurrent} }}`),
      style: { backgroundColor: TEXT_COLOR, height: 2 },
    }),
  );
const pane = (value: string) => component('TabView', {}, text(value, { paddingVertical: 12 }));

const contentStyle = { paddingBottom: 16 };
const line = { backgroundColor: BORDER_COLOR, height: 1 };
const bar = {
  barBackgroundColor: BACKGROUND,
  barHeight: 8,
  barWidth: '100%',
  max: 500,
  progressColor: TEXT_COLOR,
  style: { overflow: 'hidden' },
};

/**
 * A sample page with the components of published pages. `npm run look --
 * framework/app-builder/components/Components.preview.tsx page.png --height 5000 --language en,ja`
 */
const layout = component(
  'RootComponent',
  { safeArea: true, scroll: true },
  component(
    'SerializableSafeAreaView',
    { style: { gap: 36, paddingBottom: 36 } },
    component(
      'SerializableBackgroundImage',
      {
        source: sampleImage('#b9c7c9', { height: 300, width: 600 }).uri,
        style: { borderRadius: 12, height: 260, justifyContent: 'flex-end', margin: 16, padding: 20 },
      },
      text(strings.brand, { fontSize: 13 }),
      text(strings.title, { fontSize: 28, fontWeight: '600', lineHeight: 36 }),
    ),
    component(
      'SerializableView',
      { style: { gap: 12, paddingHorizontal: 16 } },
      text(strings.intro),
      component(
        'SerializableView',
        { style: { alignItems: 'center', flexDirection: 'row', gap: 8 } },
        component('SerializableReviewIndicator', { base: 5, value: 3.5 }),
        small(strings.rating),
      ),
      component('SerializableDivider', { style: line }),
      component('SerializableDivider', { insetWidth: 48, mode: 'insetLeft', style: line }),
      component('SerializableDivider', { insetWidth: 48, mode: 'insetRight', style: line }),
    ),
    section(
      strings.pointsLeft,
      ...[0, 180, 500].map((value) => component('SerializableProgressBar', { ...bar, value })),
    ),
    section(
      strings.sizes,
      component(
        'SerializableScrollView',
        { horizontal: true, showsHorizontalScrollIndicator: false, style: fullWidth },
        component(
          'SerializableView',
          { style: { flexDirection: 'row', gap: 8, paddingHorizontal: 16 } },
          ...['XS', 'S', 'M', 'L', 'XL', 'XXL', '3XL'].map(size),
        ),
      ),
    ),
    component(
      'SerializableView',
      {},
      component(
        'SerializableAccordion',
        { contentStyle, state: 'open', title: strings.care },
        text(strings.careText),
      ),
      component(
        'SerializableAccordion',
        { contentStyle, title: strings.delivery },
        text(strings.deliveryText),
      ),
    ),
    component(
      'SerializableView',
      { style: { alignItems: 'center', flexDirection: 'row', gap: 12, paddingHorizontal: 16 } },
      component('SerializableToggleButton', { state: true }),
      component('SerializableToggleButton', {}),
      text(strings.newsletter, { flexShrink: 1 }),
    ),
    component(
      'TabZone',
      { numberOfTabs: 3, style: { paddingHorizontal: 16 } },
      component('SerializableView', { style: { flexDirection: 'row', gap: 24 } }, ...strings.tabs.map(tab)),
      component('TabContainer', {}, ...strings.tabTexts.map(pane)),
    ),
    section('SerializableRepeater', repeater({ style: { ...fullWidth, paddingLeft: 16 } }, ...narrowTile)),
    section(
      'carousel',
      repeater(
        { itemsPerPage: 2, itemStyle: { paddingRight: 12 }, showArrow: true, type: 'carousel' },
        ...tile,
      ),
    ),
    section(
      'grid',
      repeater(
        {
          featuredItemsKey: bind('{{ isNew }}'),
          featureItemsWidth: 2,
          style: { columnGap: 12, rowGap: 20 },
          type: 'grid',
        },
        component('SerializableView', { slot: 'header', style: { paddingBottom: 12 } }, small(strings.brand)),
        ...tile,
        component('SerializableView', { slot: 'footer', style: { paddingTop: 12 } }, small(strings.intro)),
      ),
    ),
    section(
      'list',
      repeater(
        { type: 'list' },
        component(
          'SerializableView',
          { style: { flexDirection: 'row', gap: 12, justifyContent: 'space-between', paddingVertical: 10 } },
          text(bind('{{ $this.name }}'), { flexShrink: 1 }),
          text(bind('{{ $this.price }}')),
        ),
        component('SerializableDivider', { style: line }),
      ),
    ),
    section(
      'numColumns: 2',
      repeater(
        { numColumns: 2 },
        component('SerializableView', { style: { padding: 6, width: '50%' } }, ...tile),
      ),
    ),
    section(
      'AnimatedFlatList',
      component(
        'AnimatedFlatList',
        { contentContainerStyle: { paddingLeft: 16 }, data: products, horizontal: true, style: fullWidth },
        ...narrowTile,
      ),
    ),
    component(
      'SerializableView',
      { style: { gap: 12 } },
      section(strings.video),
      component('SerializableVideoBlock', {
        muted: true,
        ratio: 1.6,
        source: { uri: `https://${env.engagement.imageHost}/files/lanterns.mp4` },
      }),
    ),
    section(
      strings.web,
      component('SerializableWebView', {
        style: { borderColor: BORDER_COLOR, borderWidth: 1, height: 360 },
        targetUrl: 'https://www.corla.test/pages/faq',
      }),
    ),
  ),
);

export default () => <PublishedPage layout={layout} />;
