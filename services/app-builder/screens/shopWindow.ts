import { bind } from '@framework/app-builder/testing/bind';
import { type BilingualText, bilingual } from '@services/engagement/bilingual';
import { black, cream, gray, SCREEN_PADDING, textStyles } from '@services/engagement/magazine/styles';
import { lengths, sizeOptionNames } from '@services/seed/data/sizes.data';
import { component, type PageComponent } from '../component';
import {
  bilingualBound,
  buttonView,
  chip,
  choices,
  column,
  head,
  inBothLanguages,
  selectedMark,
  text,
} from './sharedComponents';

/* A published page with a small shop: a row of products, and below it the selected product with its sizes. */

const COLLECTION = 'featured-footwear';
const PER_PAGE = 8;

const TERM = '$(Form).values.term | onError :""';
const PANEL = '$(Form).values.panel | onError :""';

const view = (props: PageComponent['props'], ...children: readonly PageComponent[]) =>
  component('SerializableView', props, ...children);

const wrapStyle = { flexDirection: 'row', flexWrap: 'wrap', gap: 8 };

const searchField = component('SerializableTextInput', {
  accessibilityLabel: bilingual('Search the shop', '商品を検索'),
  autoCorrect: false,
  debounceMilliseconds: 500,
  name: 'term',
  placeholder: bilingual('Runner, boot, linen…', 'ランナー、ブーツ、リネン…'),
  placeholderTextColor: gray,
  returnKeyType: 'search',
  style: { ...textStyles.body, backgroundColor: cream, height: 48, paddingHorizontal: 20 },
});

/** The source of a row's products: the data with the list, and the component that loads more. */
type Source = { list: string; more: PageComponent };

const TILE = 124;

function row({ list, more }: Source, selected: string) {
  const isSelected = bind(`{{ $this.slug | isEqualTo :{{ ${selected} }} }}`);
  const image = { aspectRatio: 1, backgroundColor: cream, width: TILE };
  return component(
    'SerializableScrollView',
    {
      horizontal: true,
      showsHorizontalScrollIndicator: false,
      // The row extends to the edges of the screen.
      style: {
        flexDirection: 'row',
        gap: 12,
        marginHorizontal: -SCREEN_PADDING,
        paddingHorizontal: SCREEN_PADDING,
      },
    },
    component(
      'SerializableRepeater',
      { data: bind(`{{ ${list}.products }}`), style: { flexDirection: 'row', gap: 12 }, type: 'list' },
      component(
        'SetFormValueTrigger',
        {
          name: 'chosen',
          style: { gap: 6, width: TILE },
          value: bind('{{ $this.slug }}'),
        },
        component('SerializableImage', { source: bind('{{ $this.images[0].uri }}'), style: image }),
        selectedMark({ if: isSelected, style: { backgroundColor: black, height: 2 } }),
        view({ else: isSelected, style: { height: 2 } }),
        text(bind('{{ $this.newTitle }}'), 'link', {
          numberOfLines: 2,
          style: { ...textStyles.link, minHeight: 40 },
        }),
        text(bind('{{ $this.minPrice | currency }}'), 'small'),
      ),
    ),
    more,
  );
}

const loadMoreTile = (label: BilingualText) =>
  view(
    {
      style: {
        alignItems: 'center',
        backgroundColor: cream,
        height: TILE,
        justifyContent: 'center',
        width: TILE,
      },
    },
    text(label, 'link'),
  );

const sizeOption = component(
  'SelectProductOptionTrigger',
  {
    if: bind('{{ $this.isSelectable }}'),
    optionId: bind('{{ $this.optionId }}'),
    productId: bind('{{ $(ProductZoneV2).productId }}'),
    value: bind('{{ $this.value }}'),
  },
  ...chip(bind('{{ $this.label }}'), bind('{{ $this.isSelected }}')),
);

/** The names of product options, which the shop translates. */
const optionNames = [...Object.values(sizeOptionNames), ...Object.values(lengths).map(({ name }) => name)];

const sizes = optionNames.map(([en, ja]) => {
  const getValues = (name: string) => `{{ $(ProductZoneV2).options['${name}'].values }}`;
  const data = bilingualBound(getValues(en), getValues(ja));
  return component('SerializableRepeater', { data, if: data, style: wrapStyle, type: 'list' }, sizeOption);
});

const VARIANT = '{{ $(ProductZoneV2).selectedVariant }}';
const isAvailable = bind('{{ $(ProductZoneV2).product.available }}');
const previousPrice = bind('{{ $(ProductZoneV2).originalPrice | currency }}');

/** Whether a product is being added. The cart also loads when a product opens, but then no size is selected. */
const isAdding = bind(`{{ $(CartZone).cart.status | matches :"loading" | ifElse :${VARIANT} :false }}`);

const addingMessage = (slot: string) =>
  text(bilingual('Adding…', 'バッグに入れています…'), 'small', { if: isAdding, slot });

const addButton = [
  component(
    'AddToBagTrigger',
    {
      if: bind(VARIANT),
      productId: bind('{{ $(ProductZoneV2).product.id }}'),
      variantId: bind('{{ $(ProductZoneV2).selectedVariant.id }}'),
    },
    buttonView(bilingual('Add to bag', 'バッグに入れる')),
  ),
  view(
    { else: bind(VARIANT), style: { opacity: 0.35 } },
    view({ if: isAvailable }, buttonView(bilingual('Choose a size', 'サイズをお選びください'))),
    view({ else: isAvailable }, buttonView(bilingual('Sold out', '完売しました'))),
  ),
];

const bagStatus = component(
  'CartZone',
  { 'aria-live': 'polite', style: { minHeight: 40 } },
  addingMessage('loading'),
  addingMessage('success'),
  view(
    { else: isAdding, slot: 'success' },
    component(
      'LinkTrigger',
      { href: '/cart', if: bind('{{ $(CartZone).totalItemQuantity }}') },
      text(
        bilingualBound(
          '{{ $(CartZone).totalItemQuantity }} in your bag. Have a look',
          'バッグに{{ $(CartZone).totalItemQuantity }}点。中を見る',
        ),
        'link',
        { style: { ...textStyles.link, textDecorationLine: 'underline' } },
      ),
    ),
  ),
  text(bind('{{ $(CartZone).cart.failure }}'), 'small', {
    accessibilityRole: 'alert',
    slot: 'failure',
    style: { ...textStyles.small, color: '#a3301c' },
  }),
);

const emptyView = (style: object) => view({ style: { backgroundColor: cream, ...style } });

const productDetails = (selected: string) =>
  component(
    'ProductZoneV2',
    { productId: bind(`{{ ${selected} }}`), style: { minHeight: 600 } },
    view({ slot: 'loading' }, emptyView({ aspectRatio: 1 })),
    text(bilingual('This pair can’t be shown right now.', 'ただいま表示できません。'), 'body', {
      slot: 'failure',
    }),
    column(
      { slot: 'success', style: { gap: 14 } },
      component('SerializableImage', {
        source: bind('{{ $(ProductZoneV2).product.images[0].uri }}'),
        style: { aspectRatio: 1, backgroundColor: cream, width: '100%' },
      }),
      view(
        { style: { flexDirection: 'row', gap: 12, justifyContent: 'space-between' } },
        column(
          { style: { flexShrink: 1, gap: 2 } },
          text(bind('{{ $(ProductZoneV2).product.newTitle }}'), 'heading'),
          text(bind('{{ $(ProductZoneV2).product.color }}'), 'small'),
        ),
        column(
          { style: { alignItems: 'flex-end', gap: 2 } },
          text(bind('{{ $(ProductZoneV2).price | currency }}'), 'heading'),
          text(previousPrice, 'small', {
            if: bind('{{ $(ProductZoneV2).originalPrice }}'),
            style: { ...textStyles.small, textDecorationLine: 'line-through' },
          }),
        ),
      ),
      ...sizes,
      column({ style: { gap: 10 } }, ...addButton, bagStatus),
    ),
  );

/** A row of products, followed by the selected one. A new list starts with its first product. */
function productBrowser(source: Source) {
  const selected = `$(Form).values.chosen | onError :{{ ${source.list}.products[0].slug }}`;
  return component(
    'FormZone',
    { if: bind(`{{ ${source.list}.products[0] }}`), slot: 'success', style: { gap: 18 } },
    row(source, selected),
    productDetails(selected),
  );
}

const loading = column(
  { slot: 'loading', style: { gap: 18, minHeight: 850 } },
  view(
    {
      style: {
        flexDirection: 'row',
        gap: 12,
        height: TILE + 54,
        marginRight: -SCREEN_PADDING,
        overflow: 'hidden',
      },
    },
    ...[1, 2, 3].map(() => emptyView({ height: TILE, width: TILE })),
  ),
  emptyView({ aspectRatio: 1 }),
);

const emptyMessage = (list: string, label: BilingualText) =>
  text(label, 'body', {
    else: bind(`{{ ${list}.products[0] | onError :{{ ${list} | ifElse :"" :"not there yet" }} }}`),
    slot: 'success',
  });

const errorMessage = (retryTrigger: string, props: PageComponent['props']) =>
  column(
    { slot: 'failure', style: { alignItems: 'flex-start', gap: 12 } },
    text(bilingual('The shop doesn’t answer right now.', 'ただいまショップに接続できません。')),
    component(retryTrigger, props, buttonView(bilingual('Try again', 'もう一度試す'))),
  );

const RESULTS = '$(SearchZone).results';

const searchResults = component(
  'SearchZone',
  {
    fetchResults: true,
    if: bind(`{{ ${TERM} }}`),
    style: { gap: 18 },
    term: bind(`{{ ${TERM} }}`),
  },
  loading,
  errorMessage('SubmitSearchTrigger', {}),
  emptyMessage(
    RESULTS,
    bilingual('Nothing by that name. Try fewer letters.', '見つかりません。短い言葉でお試しください。'),
  ),
  productBrowser({
    list: RESULTS,
    more: component(
      'SubmitSearchTrigger',
      {
        if: bind(`{{ ${RESULTS}.pageData.hasNextPage }}`),
        limit: PER_PAGE,
        nextCursor: bind(`{{ ${RESULTS}.pageData.nextCursor }}`),
      },
      loadMoreTile(bilingual('More', 'もっと見る')),
    ),
  }),
);

const INDEX = '$(ProductIndexZone)';
const productIndexId = COLLECTION;

const sort = (sortId: string, label: BilingualText) =>
  component(
    'SortTriggerV2',
    { productIndexId, sortId, willFetchProductIndex: true },
    ...chip(label, bind(`{{ ${INDEX}.selectedSort.id | isEqualTo :"${sortId}" }}`)),
  );

const sizeFilter = component(
  'SerializableRepeater',
  {
    data: bind(`{{ ${INDEX}.refinements[3].values }}`),
    style: wrapStyle,
    type: 'list',
  },
  component(
    'RefinementTrigger',
    {
      isSelected: bind('{{ $this.isSelected | ifElse :false :true }}'),
      productIndexId,
      refinementId: bind('{{ $this.refinementGroupId }}'),
      value: bind('{{ $this.value }}'),
      willFetchProductIndex: true,
    },
    ...chip(bind('{{ $this.label }}'), bind('{{ $this.isSelected }}')),
  ),
);

function panelToggle(name: string, label: BilingualText) {
  const isOpen = `${PANEL} | isEqualTo :"${name}"`;
  return component(
    'SetFormValueTrigger',
    { name: 'panel', value: bind(`{{ ${isOpen} | ifElse :"" :"${name}" }}`) },
    ...chip(label, bind(`{{ ${isOpen} }}`)),
  );
}

/** The sort and filter buttons. They stay in place while the list is loading. */
const sortAndFilter = (slot: string) =>
  column(
    { slot, style: { gap: 12 } },
    choices(
      panelToggle('sort', bilingual('Sort', '並べ替え')),
      panelToggle('size', bilingual('Size', 'サイズ')),
    ),
    view(
      { if: bind(`{{ ${PANEL} | isEqualTo :"sort" }}`) },
      choices(
        sort('COLLECTION_DEFAULT', bilingual('Featured', 'おすすめ')),
        sort('PRICE ASC', bilingual('Cheapest', '価格が安い順')),
        sort('PRICE DESC', bilingual('Dearest', '価格が高い順')),
      ),
    ),
    view({ if: bind(`{{ ${PANEL} | isEqualTo :"size" }}`) }, sizeFilter),
  );

const collection = component(
  'ProductIndexZoneV2',
  { else: bind(`{{ ${TERM} }}`), limit: PER_PAGE, productIndexId, style: { gap: 18 } },
  sortAndFilter('loading'),
  sortAndFilter('success'),
  loading,
  errorMessage('ProductIndexTrigger', { limit: PER_PAGE, productIndexId }),
  emptyMessage(
    `${INDEX}.productIndex.payload`,
    bilingual('Nothing left in that size.', 'このサイズは売り切れです。'),
  ),
  productBrowser({
    list: INDEX,
    more: component(
      'ProductIndexTrigger',
      {
        if: bind(`{{ ${INDEX}.productIndex.payload.pageData.hasNextPage }}`),
        limit: PER_PAGE,
        nextCursor: bind(`{{ ${INDEX}.productIndex.payload.pageData.nextCursor }}`),
        productIndexId,
      },
      loadMoreTile(bilingual('More', 'もっと見る')),
    ),
  }),
);

export const shopWindow = inBothLanguages(
  'shop-window',
  head(
    bilingual('SHOP', 'ショップ'),
    bilingual('The shop window', 'ショーウィンドウ'),
    bilingual('Try the door: it opens.', 'ドアは、開いています。'),
  ),
  component('FormZone', { style: { gap: 18 } }, searchField, searchResults, collection),
);
