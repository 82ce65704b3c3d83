import { WEBSITE_HOST } from '@config/local';
import { storeRows } from '@services/vosk/data/stores.data';
import { brandRows } from '@/core/enums/brands.data';
import { collections, findCollection } from './collections';
import { icons } from './data/icons.data';
import { achievements, interests, programs, slides, tiers, touts } from './data/loyalty.data';
import { shopTabs } from './data/menus.data';
import { getHandle } from './hash';
import {
  cardImage,
  collectionImage,
  dessertSign,
  getUrl,
  type SeedImage,
  slideImage,
  stampImage,
  toutImage,
} from './images';
import type { LocalizedText } from './localizedText';
import { allProducts, getType } from './products';

/** The value of a field: a string, a string in both languages, or a reference to another record. */
export type Field = string | LocalizedText | { picture: SeedImage } | { product: string };

export type Metaobject = {
  type: string;
  handle: string;
  /** Whether the record belongs to the loyalty back-end, whose types have a prefix. */
  isBackend?: boolean;
  fields: Readonly<Record<string, Field>>;
};

const createRecord = (type: string, handle: string, fields: Metaobject['fields']): Metaobject => ({
  type,
  handle,
  fields,
});

/** Converts paragraphs to the storefront's format for rich text. */
export const richText = (...paragraphs: readonly string[]) =>
  JSON.stringify({
    type: 'root',
    children: paragraphs.map((value) => ({ type: 'paragraph', children: [{ type: 'text', value }] })),
  });

const rulesPage = (handle: string) => `https://${WEBSITE_HOST}/pages/${getHandle(handle)}`;

const loyalty: Metaobject[] = [
  ...tiers.map(({ handle, name, points, main, second }) =>
    createRecord('tier', handle, {
      name,
      ...(points !== undefined && { min_points: String(points) }),
      hex_color: main,
      secondary_hex_color: second,
      logo_url: getUrl(cardImage(handle)),
      background_card_url: getUrl(cardImage(handle)),
      background_card_urls: JSON.stringify({
        special_program__friends_and_family: getUrl(cardImage(`${handle}-family`)),
      }),
      rules_and_privileges: rulesPage(handle),
      nibbet_card_config: JSON.stringify({
        logo_card_url: getUrl(dessertSign),
        stamp_filled_url: getUrl(stampImage('filled')),
        stamp_empty_url: getUrl(stampImage('empty')),
        scan_button_color: main,
        scan_button_text_color: '#FFFFFF',
      }),
    }),
  ),
  ...programs.map(({ handle, name }) =>
    createRecord('special_program', handle, { name, rules_and_privileges: rulesPage(handle) }),
  ),
  ...interests.map(({ handle, name }) => createRecord('interest', handle, { name })),
  ...achievements.map(({ handle, name, about }) =>
    createRecord('achievement', handle, { name, description: about }),
  ),
  ...icons.map(({ about, key, name }) =>
    createRecord('icon', getHandle(key), { file_key: key, title: name, body: about, gallery_urls: '[]' }),
  ),
  ...brandRows.map(({ handle, name }) => createRecord('vendor', handle, { name, active: 'true' })),
].map((metaobject) => ({ ...metaobject, isBackend: true }));

const content: Metaobject[] = [
  ...allProducts
    .filter((product) => getType(product) === 'Gift Bags')
    .map(({ handle }) => createRecord('gift_bag_product', handle, { product: { product: handle } })),
  ...slides.map(({ title, about }, index) =>
    createRecord('onboarding_carousel_slides', `slide-${index + 1}`, {
      image: { picture: slideImage(index + 1) },
      title,
      description: about,
      order: String(index + 1),
    }),
  ),
  ...['920201', '920202'].map((id) =>
    createRecord('legacy_loyalty_card_offer_ids', `offer-${id}`, { offer_id: id }),
  ),
  ...shopTabs.map(({ menu, title }, index) =>
    createRecord('shop_categories_data', menu, { menu_handle: menu, order: String(index + 1), title }),
  ),
  ...storeRows.flatMap((store) =>
    'moment' in store
      ? createRecord('store_data', store.handle, {
          name: store.name,
          achievement_ids: JSON.stringify(['achievement__store_visit']),
          moment_id: store.moment,
        })
      : [],
  ),
  ...touts.flatMap(({ on, to, title, about }) => {
    const target = findCollection(to);
    return target
      ? createRecord('collection_tout', on, {
          image: { picture: toutImage(target) },
          title,
          text: [richText(about[0]), richText(about[1])],
          font_color: '#FFFFFF',
          url: `/collections/${to}`,
        })
      : [];
  }),
  ...collections
    // Brands' collections, which are numbered from 1001, have no such record.
    .filter(({ number, products }) => number < 1000 && products.length)
    .map((collection) =>
      createRecord('subcollection_data', collection.handle, {
        nav_image: { picture: collectionImage(collection, 2) },
        short_description: collection.about,
      }),
    ),
];

/** The shop's editorial records, in the order in which the storefront returns them. */
export const metaobjects: readonly Metaobject[] = [...loyalty, ...content];
