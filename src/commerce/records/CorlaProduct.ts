import type {
  CommerceImage,
  CommerceOptionValue,
  CommerceProduct,
  CommerceVariant,
} from '@framework/commerce-integration/product/CommerceProduct';
import type { PRODUCT_TYPE, SHOPIFY_PRODUCT_TYPE } from '@/core/enums/products';
import type { CurrencyValue } from '@/core/utilities/money';
import type { MetafieldFragment, MetafieldNode } from './Metafield';

export type ProductOptionValue = CommerceOptionValue & {
  /** Whether some variant that is for sale has it; unknown where the variants are. */
  isSelectable?: boolean;
  images?: CommerceImage[];
};

export type ProductOption = { id: string; label: string; values: ProductOptionValue[] };

export type Variant = Omit<CommerceVariant, 'title' | 'available' | 'optionValues'> & {
  title?: string;
  available?: boolean;
  /** By the option's id; on variants of the bag and of keyword search by the value itself. */
  optionValues: Record<string, ProductOptionValue>;
  metafields?: MetafieldNode;
};

/** The product in another colour. */
export type ProductSwatch = {
  /** "Name - Colour". */
  swatch: string;
  /** The other product's handle or global id. */
  product: string;
  image?: string | null;
};

export type ProductInventory = {
  isOrderable: boolean;
  quantityInStock?: number;
  isBackOrderable?: boolean;
  isPreOrderable?: boolean;
};

/** What the app knows of a product besides the commerce fields; it goes through the legacy form unchanged. */
export type CorlaProductFields = {
  available?: boolean;
  /** On collection pages: the sizes that can be bought. */
  availableSizes?: ProductOptionValue[];
  /** Metafields that name the products of a bundle, those that complete the look, and related ones. */
  bundleProductsData?: MetafieldFragment[];
  ctlProductsData?: MetafieldFragment[];
  relatedProductsData?: MetafieldFragment[];
  cartDisclaimer?: string;
  customDisclaimer?: string;
  placeholderDisplayTag?: string;
  /** The title is cut at its dashes: "newTitle - color". Products in the bag keep it whole. */
  newTitle?: string;
  color?: string;
  descriptionHtml?: string;
  inStoreOnly?: boolean;
  metafields?: MetafieldNode;
  productType?: SHOPIFY_PRODUCT_TYPE;
  promotions?: readonly unknown[];
  recommendedProducts?: readonly unknown[];
  swatches?: ProductSwatch[];
  tags?: string[];
  /** How much of the product was read; unknown in the bag. */
  type?: PRODUCT_TYPE;
  vendor?: string;
  /** The address of the product's film. */
  video?: string;
};

/** A product as the app's screens read it. */
export type CorlaProduct = Omit<CommerceProduct, 'options' | 'variants' | 'inventory'> &
  CorlaProductFields & {
    options: ProductOption[];
    variants?: Variant[];
    inventory?: ProductInventory;
    /** The lowest and the highest price, where the variants' prices differ. */
    minPrice?: CurrencyValue;
    maxPrice?: CurrencyValue;
    /** The storefront's own record of it. */
    rawResponse?: object;
  };
