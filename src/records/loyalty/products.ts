import { imageFragment, moneyFragment } from './commonFragments';
import { createDocument } from './createDocument';

export const variantFragment = createDocument(
  `fragment VoskVariant on Variant {
  id
  option1
  price { ...Money }
  sku
  title
}`,
  moneyFragment,
);

export const variantReducedFragment = createDocument(
  `fragment VoskVariantReduced on Variant {
  price { ...Money }
}`,
  moneyFragment,
);

export const productFragment = createDocument(
  `fragment VoskProduct on Product {
  id
  bodyHtml
  handle
  image { ...VoskImage }
  images { ...VoskImage }
  title
  variants { nodes { ...VoskVariant } }
}`,
  imageFragment,
  variantFragment,
);

/** The fields for lists, which show one price for each product. */
export const productReducedFragment = createDocument(
  `fragment ProductReduced on Product {
  id
  handle
  image { ...VoskImage }
  title
  variants(first: 1) { nodes { ...VoskVariantReduced } }
}`,
  imageFragment,
  variantReducedFragment,
);
