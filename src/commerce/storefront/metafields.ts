/* The metafields that the app reads. The shop only returns those that a request names. */

type Identifier = { namespace: string; key: string };

const toIdentifiers = (keys: Readonly<Record<string, readonly string[]>>): Identifier[] =>
  Object.entries(keys).flatMap(([namespace, names]) => names.map((key) => ({ namespace, key })));

export const SHOP_FILTERS_METAFIELD = { namespace: 'filters', key: 'groups' };

/** The namespace of the products that the shop recommends automatically. */
export const RECOMMENDATION_NAMESPACE = 'shopify--discovery--product_recommendation';

/** Sent with every request for products or collections. */
export const metafieldsIdentifiers = [
  // Those of collections.
  ...toIdentifiers({
    seed: [
      'collection_tout',
      'nav_image',
      'nav_images',
      'related_collections_linklist',
      'subcollection_data',
      'subcollections',
    ],
  }),
  ...toIdentifiers({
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
    [RECOMMENDATION_NAMESPACE]: ['complementary_products', 'related_products'],
  }),
];

/** The metafields that the bag shows. With all others, the response for a large bag would be several times as long. */
export const bagMetafieldsIdentifiers = toIdentifiers({
  corla_trelm: ['product_variant_loyalty_point'],
  seed: ['cart_disclaimer', 'custom_disclaimer', 'placeholder_display_tag'],
});

export const customerMetafieldsIdentifiers = toIdentifiers({
  corla_trelm: ['customer_discount_disabled', 'customer_special_programs', 'customer_tiers'],
});
