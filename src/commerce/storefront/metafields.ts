/* The metafields that the app reads, by record type and namespace. */

export const SHOPIFY_DISCOVERY_PRODUCT_RECOMMENDATION_NAMESPACE =
  'shopify--discovery--product_recommendation';
export const SHOPIFY_DISCOVERY_COMPLEMENTARY_PRODUCTS_KEY = 'complementary_products';
export const SHOPIFY_DISCOVERY_RELATED_PRODUCTS_KEY = 'related_products';

export const NAV_IMAGE_METAFIELD_KEY = 'nav_image';
export const NAV_IMAGES_METAFIELD_KEY = 'nav_images';
export const SHORT_DESCIPTION_METAFIELD_KEY = 'short_description';
export const SUBCOLLECTION_DATA_METAOBJECT_KEY = 'subcollection_data';

export const metafieldKeys = {
  customer: {
    /** The shop's namespace for the loyalty program. */
    corla_trelm: {
      customer_discount_disabled: 'customer_discount_disabled',
      customer_special_programs: 'customer_special_programs',
      customer_tiers: 'customer_tiers',
    },
  },
} as const;

export const metafields = {
  collection: {
    seed: [
      'collection_tout',
      NAV_IMAGE_METAFIELD_KEY,
      NAV_IMAGES_METAFIELD_KEY,
      'related_collections_linklist',
      SUBCOLLECTION_DATA_METAOBJECT_KEY,
      'subcollections',
    ],
  },
  customer: { corla_trelm: Object.values(metafieldKeys.customer.corla_trelm) },
  product: {
    // Replaces a favorite's heart with an Easter egg.
    app: ['show_egg'],
    corla_trelm: [
      'product_discount_disabled',
      'product_discounts',
      'product_variant_loyalty_point',
      'test_ean',
    ],
    my_fields: [
      'color',
      'editor_s_note',
      'related_product_1',
      'related_product_2',
      'related_product_3',
      'related_product_4',
      'swatches',
    ],
    seed: [
      'bundle_product_1',
      'bundle_product_2',
      'bundle_product_3',
      'bundle_product_4',
      'bundle_product_5',
      'bundle_product_6',
      'cart_disclaimer',
      // Products that complete the look.
      'ctl_1',
      'ctl_2',
      'custom_disclaimer',
      'editor_notes_new',
      'fit_language',
      'placeholder_display_tag',
      'size_description',
    ],
    [SHOPIFY_DISCOVERY_PRODUCT_RECOMMENDATION_NAMESPACE]: [
      SHOPIFY_DISCOVERY_COMPLEMENTARY_PRODUCTS_KEY,
      SHOPIFY_DISCOVERY_RELATED_PRODUCTS_KEY,
    ],
  },
};

type Identifier = { namespace: string; key: string };

const toIdentifiers = (owner: Readonly<Record<string, readonly string[]>>): Identifier[] =>
  Object.entries(owner).flatMap(([namespace, keys]) => keys.map((key) => ({ namespace, key })));

export const SHOP_FILTERS_METAFIELD = { namespace: 'filters', key: 'groups' };

/** Sent with every request for products or collections. */
export const metafieldsIdentifiers = [
  ...toIdentifiers(metafields.collection),
  ...toIdentifiers(metafields.product),
];

/** The metafields that the bag shows. With all others, the response for a large bag would be several times as long. */
export const bagMetafieldsIdentifiers = toIdentifiers({
  corla_trelm: ['product_variant_loyalty_point'],
  seed: ['cart_disclaimer', 'custom_disclaimer', 'placeholder_display_tag'],
});

export const customerMetafieldsIdentifiers = toIdentifiers(metafields.customer);
