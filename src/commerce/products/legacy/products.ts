import type { LegacyInventory, LegacyProduct } from '@framework/commerce-datasource/records/LegacyProduct';
import { applyIfValid } from '@/core/utilities/applyIfValid';
import type { CorlaProduct, ListProduct } from '@/records/shop/CorlaProduct';
import type { CorlaProductLegacy } from '@/records/shop/CorlaProductLegacy';
import { optionValueLegacyToOptionValue, optionValueToLegacy } from './optionValues';
import { variantLegacyToVariant, variantToVariantLegacy } from './variants';

/*
 * Converts products between the app's format and the legacy one. Fields with the same name are copied, since search
 * results have more of them than the bag.
 */

export const inventoryToLegacy = (inventory: CorlaProduct['inventory']): LegacyInventory => ({
  orderable: inventory?.isOrderable ?? false,
  backorderable: inventory?.isBackOrderable,
  preorderable: inventory?.isPreOrderable,
  stock: inventory?.quantityInStock,
});

export const corlaProductLegacyToCorlaProduct = <P extends LegacyProduct>({
  brand,
  handle,
  inventory,
  options,
  variants,
  ...rest
}: P) => ({
  ...rest,
  slug: handle,
  brand: applyIfValid(brand, (name) => ({ name })),
  inventory: applyIfValid(inventory, ({ backorderable, orderable, preorderable, stock }) => ({
    isBackOrderable: backorderable,
    isOrderable: orderable,
    isPreOrderable: preorderable,
    quantityInStock: stock,
  })),
  options: (options ?? []).map(({ id, name, values }) => ({
    id,
    label: name,
    values: values.map(optionValueLegacyToOptionValue),
  })),
  variants: variants?.map(variantLegacyToVariant),
});

export const corlaProductToCorlaProductLegacy = ({
  brand,
  inventory,
  options,
  rawResponse: _rawResponse,
  slug,
  variants,
  ...rest
}: ListProduct): CorlaProductLegacy => ({
  ...rest,
  handle: slug,
  brand: brand?.name,
  inventory: applyIfValid(inventory, inventoryToLegacy),
  options: options.map(({ id, label, values }) => ({
    id,
    name: label,
    values: values.map(optionValueToLegacy),
  })),
  variants: variants?.map(variantToVariantLegacy),
});
