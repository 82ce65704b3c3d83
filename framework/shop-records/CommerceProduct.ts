import type { CategoryFragment } from '@framework/storefront-api/fragments.generated';
import type { CurrencyValue } from '@framework/storefront-api/prices';

export type CommerceImage = { uri: string; width?: number; height?: number };

/** A variant's image as a small dot, for screens with three pixels per point. */
export type OptionSwatch = { uri?: string; alt?: string; scale: number; width: number; height: number };

export type CommerceOptionValue = {
  label: string;
  value: string;
  swatch?: OptionSwatch;
  isSelected?: boolean;
};

/** An option of a product, such as size. The label is also the id. */
export type CommerceOption = { id: string; label: string; values: CommerceOptionValue[] };

export type CommerceVariant = {
  id: string;
  title: string;
  price?: CurrencyValue;
  originalPrice?: CurrencyValue;
  /** The variant's own image. */
  images?: CommerceImage[];
  /** The variant's value for each option, by option id. */
  optionValues: Record<string, CommerceOptionValue>;
  available: boolean;
};

/** A product in a list. */
export type CommerceProduct = {
  id: string;
  title: string;
  slug: string;
  description?: string;
  brand?: { name: string };
  images: CommerceImage[];
  options: CommerceOption[];
  variants?: CommerceVariant[];
  /** Missing in lists if the variants differ in price. */
  price?: CurrencyValue;
  /** The price before a reduction. Missing if the product is not reduced. */
  originalPrice?: CurrencyValue;
  inventory?: { isOrderable: boolean; quantityInStock?: number };
};

/** The id of the root category, which contains the whole catalog. No collection can have this id or handle. */
export const STATIC_CATEGORY_ID = { root: '//root' } as const;

export type CommerceCategory = Omit<CategoryFragment, 'image'> & { image?: { uri: string; alt?: string } };
export type CommerceRootCategory = { id: string; title: string; categories: CommerceCategory[] };

export const normalizeCategory = ({ image, ...category }: CategoryFragment): CommerceCategory => ({
  ...category,
  image: image ? { uri: image.originalSrc, alt: image.altText ?? undefined } : undefined,
});

/** A cart. An app may add further fields, which expressions can read. */
export type CommerceCart = {
  id: string;
  itemCount?: number;
  items: readonly {
    id: string;
    quantity: number;
    totalPrice?: CurrencyValue;
    variant?: Pick<CommerceVariant, 'id' | 'price'>;
  }[];
  subtotal?: CurrencyValue;
  taxTotal?: CurrencyValue;
  total?: CurrencyValue;
  webviewCheckoutUrl?: string;
};
