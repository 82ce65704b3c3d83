import type { LegacyInventory } from '@framework/commerce-datasource/records/LegacyProduct';
import type { CorlaProduct, CorlaProductFields } from '@/commerce/records/CorlaProduct';
import type { CorlaProductLegacy } from '@/commerce/records/CorlaProductLegacy';
import { applyIfValid } from '@/core/utilities/application';
import { optionValueLegacyToOptionValue, optionValueToLegacy } from './optionValues';
import { variantLegacyToVariant, variantToVariantLegacy } from './variants';

/** What both forms hold alike. */
const pickFields = (product: CorlaProductFields): CorlaProductFields => ({
  available: product.available,
  availableSizes: product.availableSizes,
  bundleProductsData: product.bundleProductsData,
  color: product.color,
  ctlProductsData: product.ctlProductsData,
  descriptionHtml: product.descriptionHtml,
  cartDisclaimer: product.cartDisclaimer,
  customDisclaimer: product.customDisclaimer,
  inStoreOnly: product.inStoreOnly,
  metafields: product.metafields,
  newTitle: product.newTitle,
  placeholderDisplayTag: product.placeholderDisplayTag,
  productType: product.productType,
  promotions: product.promotions,
  recommendedProducts: product.recommendedProducts,
  relatedProductsData: product.relatedProductsData,
  swatches: product.swatches,
  tags: product.tags,
  type: product.type,
  vendor: product.vendor,
  video: product.video,
});

export const inventoryToLegacy = (inventory: CorlaProduct['inventory']): LegacyInventory => ({
  orderable: inventory?.isOrderable ?? false,
  backorderable: inventory?.isBackOrderable,
  preorderable: inventory?.isPreOrderable,
  stock: inventory?.quantityInStock,
});

export const corlaProductLegacyToCorlaProduct = (product: CorlaProductLegacy): CorlaProduct => ({
  ...pickFields(product),
  id: product.id,
  title: product.title,
  slug: product.handle,
  description: product.description,
  brand: applyIfValid(product.brand, (name) => ({ name })),
  images: product.images,
  price: product.price,
  originalPrice: product.originalPrice,
  inventory: applyIfValid(product.inventory, ({ backorderable, orderable, preorderable, stock }) => ({
    isBackOrderable: backorderable,
    isOrderable: orderable,
    isPreOrderable: preorderable,
    quantityInStock: stock,
  })),
  options: (product.options ?? []).map(({ id, name, values }) => ({
    id,
    label: name,
    values: values.map(optionValueLegacyToOptionValue),
  })),
  variants: product.variants?.map(variantLegacyToVariant),
});

export const corlaProductToCorlaProductLegacy = (product: CorlaProduct): CorlaProductLegacy => ({
  ...pickFields(product),
  id: product.id,
  title: product.title,
  handle: product.slug,
  description: product.description,
  brand: product.brand?.name,
  images: product.images,
  price: product.price,
  originalPrice: product.originalPrice,
  inventory: applyIfValid(product.inventory, inventoryToLegacy),
  options: product.options.map(({ id, label, values }) => ({
    id,
    name: label,
    values: values.map(optionValueToLegacy),
  })),
  variants: product.variants?.map(variantToVariantLegacy),
});
