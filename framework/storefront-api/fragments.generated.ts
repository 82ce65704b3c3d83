// Written by scripts/graphqlTypes/run.ts.
import type { Money } from '@framework/storefront-api/schema.generated';

export type MetafieldFragment = { createdAt: string, description: string | null, id: string, key: string, namespace: string, type: string, updatedAt: string, value: string };

export type ImageFragment = { altText: string | null, height: number | null, id: string | null, originalSrc: string, width: number | null };

export type BasicVariantFragment = { availableForSale: boolean, id: string, title: string, compareAtPriceV2: Money | null, priceV2: Money, selectedOptions: Array<{ name: string, value: string }> };

export type BasicProductFragment = { availableForSale: boolean, handle: string, id: string, onlineStoreUrl: string | null, productType: string, tags: Array<string>, title: string, totalInventory: number | null, vendor: string, images: { edges: Array<{ node: ImageFragment }> }, metafields: Array<MetafieldFragment | null>, compareAtPriceRange: { maxVariantPrice: Money, minVariantPrice: Money }, options: Array<{ id: string, name: string, values: Array<string> }>, priceRange: { maxVariantPrice: Money, minVariantPrice: Money }, variants: { edges: Array<{ node: BasicVariantFragment }> } };

export type VariantFragment = { availableForSale: boolean, currentlyNotInStock: boolean, id: string, requiresShipping: boolean, sku: string | null, title: string, weight: number | null, weightUnit: string, metafields: Array<MetafieldFragment | null>, compareAtPriceV2: Money | null, image: ImageFragment | null, priceV2: Money, selectedOptions: Array<{ name: string, value: string }>, unitPrice: Money | null, unitPriceMeasurement: { measuredType: string | null, quantityUnit: string | null, quantityValue: number, referenceUnit: string | null, referenceValue: number } | null, swatch1x: { alt: string | null, uri: string } | null, swatch2x: { alt: string | null, uri: string } | null, swatch3x: { alt: string | null, uri: string } | null };

export type CartProductFragment = { availableForSale: boolean, description: string, handle: string, id: string, productType: string, tags: Array<string>, title: string, vendor: string, images: { edges: Array<{ node: ImageFragment }> }, metafields: Array<MetafieldFragment | null>, options: Array<{ id: string, name: string, values: Array<string> }> };

type CartApiLine_CartLine_Fragment = { id: string, quantity: number, attributes: Array<{ key: string, value: string | null }>, discountAllocations: Array<
    | { discountedAmount: Money }
  >, estimatedCost: { subtotalAmount: Money, totalAmount: Money }, merchandise: (
    { product: CartProductFragment }
    & VariantFragment
  ) };

type CartApiLine_ComponentizableCartLine_Fragment = { id: string, quantity: number, attributes: Array<{ key: string, value: string | null }>, discountAllocations: Array<
    | { discountedAmount: Money }
  >, estimatedCost: { subtotalAmount: Money, totalAmount: Money }, merchandise: (
    { product: CartProductFragment }
    & VariantFragment
  ) };

export type CartApiLineFragment =
  | CartApiLine_CartLine_Fragment
  | CartApiLine_ComponentizableCartLine_Fragment
;

export type CartApiObjectFragment = { checkoutUrl: string, createdAt: string, id: string, note: string | null, updatedAt: string, lines: { edges: Array<{ node: CartApiLineFragment }> }, attributes: Array<{ key: string, value: string | null }>, buyerIdentity: { countryCode: string | null, email: string | null, phone: string | null, customer: { acceptsMarketing: boolean, createdAt: string, displayName: string, email: string | null, firstName: string | null, id: string, lastName: string | null, phone: string | null, tags: Array<string>, updatedAt: string } | null }, discountCodes: Array<{ applicable: boolean, code: string }>, estimatedCost: { subtotalAmount: Money, totalAmount: Money, totalDutyAmount: Money | null, totalTaxAmount: Money | null } };

export type CategoryFragment = { description: string, descriptionHtml: string, handle: string, id: string, title: string, updatedAt: string, metafields: Array<MetafieldFragment | null>, image: ImageFragment | null };

export type VariantPageFragment = { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean }, edges: Array<{ cursor: string, node: (
      { quantityAvailable: number | null }
      & VariantFragment
    ) }> };

type Media_ExternalVideo_Fragment = { __typename: 'ExternalVideo', embeddedUrl: string, host: string, id: string, alt: string | null, mediaContentType: string, previewImage: ImageFragment | null };

type Media_MediaImage_Fragment = { __typename: 'MediaImage', id: string, alt: string | null, mediaContentType: string, image: ImageFragment | null, previewImage: ImageFragment | null };

type Media_Model3d_Fragment = { __typename: 'Model3d', id: string, alt: string | null, mediaContentType: string, sources: Array<{ filesize: number, format: string, mimeType: string, url: string }>, previewImage: ImageFragment | null };

type Media_Video_Fragment = { __typename: 'Video', id: string, alt: string | null, mediaContentType: string, sources: Array<{ format: string, height: number, mimeType: string, url: string, width: number }>, previewImage: ImageFragment | null };

export type MediaFragment =
  | Media_ExternalVideo_Fragment
  | Media_MediaImage_Fragment
  | Media_Model3d_Fragment
  | Media_Video_Fragment
;

export type ProductFragment = { availableForSale: boolean, createdAt: string, description: string, descriptionHtml: string, handle: string, id: string, onlineStoreUrl: string | null, productType: string, publishedAt: string, tags: Array<string>, title: string, totalInventory: number | null, updatedAt: string, vendor: string, collections: { edges: Array<{ node: { handle: string, id: string, title: string } }> }, images: { edges: Array<{ node: ImageFragment }> }, media: { edges: Array<{ node: MediaFragment }> }, metafields: Array<MetafieldFragment | null>, variants: VariantPageFragment, compareAtPriceRange: { maxVariantPrice: Money, minVariantPrice: Money }, options: Array<{ id: string, name: string, values: Array<string> }>, priceRange: { maxVariantPrice: Money, minVariantPrice: Money }, seo: { description: string | null, title: string | null } };

export type ProductIndexFragment = (
  { products: { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean }, edges: Array<{ cursor: string, node: BasicProductFragment }>, filters: Array<{ id: string, label: string, type: string, values: Array<{ id: string, label: string, count: number, input: string }> }> } }
  & CategoryFragment
);
