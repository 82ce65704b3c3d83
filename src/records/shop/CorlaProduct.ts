import type {
  CommerceOptionValue,
  CommerceProduct,
  CommerceVariant,
} from '@framework/shop-records/CommerceProduct';
import type { MetafieldFragment, ProductFragment } from '@framework/storefront-api/fragments.generated';
import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { PRODUCT_TYPE, SHOPIFY_PRODUCT_TYPE } from '@/core/enums/products';

/** The values of a record's metafields, by key. */
export type MetafieldValues = Record<string, string>;

export type ProductOptionValue = CommerceOptionValue & {
  /** Whether an available variant has this value; undefined if the variants are unknown. */
  isSelectable?: boolean;
};

export type ProductOption = { id: string; label: string; values: ProductOptionValue[] };

export type Variant = Omit<CommerceVariant, 'title' | 'available' | 'optionValues'> & {
  title?: string;
  available?: boolean;
  /** The variant's value for each option, by option id. */
  optionValues: Record<string, ProductOptionValue>;
  /** Missing in lists. */
  metafields?: MetafieldValues;
};

/** The same product in another color. */
export type ProductSwatch = {
  /** The other product's title, as "Name - Color". */
  swatch: string;
  /** The other product's handle or global id. */
  product: string;
  image?: string | null;
};

/** The fields that all products have. */
type AnyProduct = Omit<CommerceProduct, 'options' | 'variants'> & {
  available?: boolean;
  options: ProductOption[];
  tags?: string[];
  variants?: Variant[];
};

/** The fields that products in the bag lack. */
type ShopFields = {
  /** The title without the color: "Sable Runner" for "Sable Runner - Chalk". */
  newTitle: string;
  color: string;
  vendor?: string;
  productType?: SHOPIFY_PRODUCT_TYPE;
  /** The lowest and the highest price. If they differ, a product in a list has no single `price`. */
  minPrice?: CurrencyValue;
  maxPrice?: CurrencyValue;
  metafields?: MetafieldValues;
  /** Metafields with the products of a bundle, those that complete the look ("ctl"), and related ones. */
  bundleProductsData?: MetafieldFragment[];
  ctlProductsData?: MetafieldFragment[];
  relatedProductsData?: MetafieldFragment[];
  /** The editors' own text for the product's badge. */
  placeholderDisplayTag?: string;
  swatches?: ProductSwatch[];
};

/** The fields that only products in lists have. The app doesn't use them, but published pages can. */
type ListFields = {
  availableSizes?: ProductOptionValue[];
  cartDisclaimer?: string;
  customDisclaimer?: string;
};

/** The fields that only a product's own page has. */
type PageFields = {
  descriptionHtml: string;
  /** The URL of the product's video. */
  video?: string;
  /** The requested handle, if the shop has changed it since. */
  formerSlug?: string;
  /** The shop's own record of the product, for published pages. */
  rawResponse: ProductFragment;
};

/** Fields that a product never has, but that can be read without checking its type first. */
type Without<Fields> = { [Name in keyof Fields]?: undefined };

/** A product in a list, a carousel or a collection, with its first image and the data for its tile. */
export type ListProduct = AnyProduct &
  ShopFields &
  ListFields &
  Without<PageFields> & { type: typeof PRODUCT_TYPE.REDUCED };

/** A product with all details, for its own page. */
export type FullProduct = AnyProduct &
  ShopFields &
  PageFields &
  Without<ListFields> & {
    type: typeof PRODUCT_TYPE.FULL;
    description: string;
    /** The lowest price, unless the shop hides it. */
    price?: CurrencyValue;
    variants: Variant[];
  };

/** The product of a line in the bag. Its title is not split, and data for badges is missing. */
export type BagProduct = AnyProduct & Without<ShopFields & ListFields & PageFields> & { type?: undefined };

/** A product from any source. `type` distinguishes complete ones from those in lists; in the bag, it is missing. */
export type CorlaProduct = ListProduct | FullProduct | BagProduct;
