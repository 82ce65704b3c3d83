import type {
  CommerceImage,
  CommerceOptionValue,
  CommerceProduct,
  CommerceVariant,
} from '@framework/commerce-integration/product/CommerceProduct';
import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { PRODUCT_TYPE, SHOPIFY_PRODUCT_TYPE } from '@/core/enums/products';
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

/** What every product tells, wherever it was read. */
type AnyProduct = Omit<CommerceProduct, 'options' | 'variants' | 'inventory'> & {
  available?: boolean;
  inventory?: ProductInventory;
  options: ProductOption[];
  tags?: string[];
  variants?: Variant[];
  /** The storefront's own record of it. */
  rawResponse?: object;
};

/** What only the shop tells, of each product that it shows. */
type ShopFacts = {
  available: boolean;
  /** The title in two parts: "newTitle - color". */
  newTitle: string;
  color: string;
  vendor?: string;
  productType?: SHOPIFY_PRODUCT_TYPE;
  /** The lowest and the highest price that it can be bought for; where they differ, a list's product has no one price. */
  minPrice?: CurrencyValue;
  maxPrice?: CurrencyValue;
  metafields?: MetafieldNode;
  placeholderDisplayTag?: string;
  swatches?: ProductSwatch[];
  /** Metafields that name the products of a bundle, those that complete the look, and related ones. */
  bundleProductsData?: MetafieldFragment[];
  ctlProductsData?: MetafieldFragment[];
  relatedProductsData?: MetafieldFragment[];
  inStoreOnly?: boolean;
  promotions?: readonly unknown[];
  recommendedProducts?: readonly unknown[];
};

/** What only lists tell, and of these only the pages of a collection. */
type ListFacts = {
  /** The sizes that can be bought. */
  availableSizes?: ProductOptionValue[];
  /** A product of a page has these among its metafields alone. */
  cartDisclaimer?: string;
  customDisclaimer?: string;
};

/** What only a product's own page tells. */
type PageFacts = {
  descriptionHtml: string;
  /** The address of the product's film. */
  video?: string;
};

/** Facts that a product may be asked for, but never has. */
type Without<Facts> = { [Name in keyof Facts]?: undefined };

/** A product as lists, carousels and collections show it: with its first picture, and little more than a tile needs. */
export type ListProduct = AnyProduct &
  ShopFacts &
  ListFacts &
  Without<PageFacts> & { type: typeof PRODUCT_TYPE.REDUCED };

/** A product in full, as its own page shows it. */
export type PageProduct = AnyProduct &
  ShopFacts &
  PageFacts &
  Without<ListFacts> & {
    type: typeof PRODUCT_TYPE.FULL;
    description: string;
    /** The lowest that it can be bought for, unless the shop hides it. */
    price?: CurrencyValue;
    variants: Variant[];
  };

/** A product that a keyword has found: a list's, whose variants have their choices by the value, as the bag's do. */
export type SearchProduct = Omit<ListProduct, 'rawResponse'> & { rawResponse?: undefined };

/** A product of a line of the bag. Its title is whole, and whether it carries a badge only the shop can say. */
export type BagProduct = AnyProduct &
  Without<Omit<ShopFacts, 'available'> & ListFacts & PageFacts> & { type?: undefined };

/** A product, whichever the source. Its type tells "full" ones from "reduced" ones; the bag's have none. */
export type CorlaProduct = ListProduct | PageProduct | SearchProduct | BagProduct;
