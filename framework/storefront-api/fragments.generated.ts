// Written by scripts/graphqlTypes/run.ts.
import type { Money } from '@framework/storefront-api/schema.generated';

export type MetafieldFragment = { createdAt: string, description: string | null, id: string, key: string, namespace: string, type: string, updatedAt: string, value: string };

export type ImageFragment = { id: string | null, originalSrc: string, altText: string | null, height: number | null, width: number | null };

export type VariantFragment = { availableForSale: boolean, currentlyNotInStock: boolean, id: string, quantityAvailable?: number | null, requiresShipping: boolean, sku: string | null, title: string, weight: number | null, weightUnit: string, metafields: Array<MetafieldFragment | null>, storeAvailability?: { edges: Array<{ node: { available: boolean, pickUpTime: string, location: { id: string, name: string, address: { address1: string | null, address2: string | null, city: string | null, country: string | null, countryCode: string | null, formatted: Array<string>, latitude: number | null, longitude: number | null, phone: string | null, province: string | null, provinceCode: string | null, zip: string | null } } } }> }, compareAtPriceV2: Money | null, image: ImageFragment | null, priceV2: Money, selectedOptions: Array<{ name: string, value: string }>, unitPrice: Money | null, unitPriceMeasurement: { measuredType: string | null, quantityUnit: string | null, quantityValue: number, referenceUnit: string | null, referenceValue: number } | null, swatch1x: { alt: string | null, uri: string } | null, swatch2x: { alt: string | null, uri: string } | null, swatch3x: { alt: string | null, uri: string } | null };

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

export type ProductFragment = { availableForSale: boolean, createdAt: string, description: string, descriptionHtml: string, handle: string, id: string, onlineStoreUrl: string | null, productType: string, publishedAt: string, tags?: Array<string>, title: string, totalInventory?: number | null, updatedAt: string, vendor: string, collections: { edges: Array<{ node: { id: string, title: string, handle: string } }> }, images: { edges: Array<{ node: ImageFragment }> }, media: { edges: Array<{ node: MediaFragment }> }, metafields: Array<MetafieldFragment | null>, variants: { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean }, edges: Array<{ cursor: string, node: VariantFragment }> }, compareAtPriceRange: { maxVariantPrice: Money, minVariantPrice: Money }, options: Array<{ id: string, name: string, values: Array<string> }>, priceRange: { maxVariantPrice: Money, minVariantPrice: Money }, seo: { description: string | null, title: string | null } };

export type SellingPlanFragment = { description: string | null, id: string, name: string, recurringDeliveries: boolean, options: Array<{ name: string | null, value: string | null }>, priceAdjustments: Array<{ orderCount: number | null, adjustmentValue:
      | { __typename: 'SellingPlanFixedAmountPriceAdjustment', adjustmentAmount: Money }
      | { __typename: 'SellingPlanFixedPriceAdjustment', price: Money }
      | { __typename: 'SellingPlanPercentagePriceAdjustment', adjustmentPercentage: number }
     }> };

export type SellingPlanAllocationFragment = { priceAdjustments: Array<{ compareAtPrice: Money, perDeliveryPrice: Money, price: Money, unitPrice: Money | null }>, sellingPlan: SellingPlanFragment };

export type CartProductFragment = { availableForSale: boolean, description: string, handle: string, id: string, productType: string, tags?: Array<string>, title: string, totalInventory?: number | null, vendor: string, images: { edges: Array<{ node: ImageFragment }> }, metafields: Array<MetafieldFragment | null>, options: Array<{ id: string, name: string, values: Array<string> }> };

type CartApiLine_CartLine_Fragment = { id: string, quantity: number, attributes: Array<{ key: string, value: string | null }>, discountAllocations: Array<
    | { discountedAmount: Money }
  >, estimatedCost: { subtotalAmount: Money, totalAmount: Money }, merchandise: (
    { product: CartProductFragment }
    & VariantFragment
  ), sellingPlanAllocation?: SellingPlanAllocationFragment | null };

type CartApiLine_ComponentizableCartLine_Fragment = { id: string, quantity: number, attributes: Array<{ key: string, value: string | null }>, discountAllocations: Array<
    | { discountedAmount: Money }
  >, estimatedCost: { subtotalAmount: Money, totalAmount: Money }, merchandise: (
    { product: CartProductFragment }
    & VariantFragment
  ), sellingPlanAllocation?: SellingPlanAllocationFragment | null };

export type CartApiLineFragment =
  | CartApiLine_CartLine_Fragment
  | CartApiLine_ComponentizableCartLine_Fragment
;

export type AddressFragment = { address1: string | null, address2: string | null, city: string | null, company: string | null, country: string | null, countryCodeV2: string | null, firstName: string | null, formatted: Array<string>, formattedArea: string | null, id: string, lastName: string | null, latitude: number | null, longitude: number | null, name: string | null, phone: string | null, province: string | null, provinceCode: string | null, zip: string | null };

type DiscountApplication_AutomaticDiscountApplication_Fragment = { __typename: 'AutomaticDiscountApplication', title: string, allocationMethod: string, targetSelection: string, targetType: string, value:
    | { __typename: 'MoneyV2', amount: string, currencyCode: string }
    | { __typename: 'PricingPercentageValue', percentage: number }
   };

type DiscountApplication_DiscountCodeApplication_Fragment = { __typename: 'DiscountCodeApplication', applicable: boolean, code: string, allocationMethod: string, targetSelection: string, targetType: string, value:
    | { __typename: 'MoneyV2', amount: string, currencyCode: string }
    | { __typename: 'PricingPercentageValue', percentage: number }
   };

type DiscountApplication_ManualDiscountApplication_Fragment = { __typename: 'ManualDiscountApplication', title: string, allocationMethod: string, targetSelection: string, targetType: string, value:
    | { __typename: 'MoneyV2', amount: string, currencyCode: string }
    | { __typename: 'PricingPercentageValue', percentage: number }
   };

type DiscountApplication_ScriptDiscountApplication_Fragment = { __typename: 'ScriptDiscountApplication', title: string, allocationMethod: string, targetSelection: string, targetType: string, value:
    | { __typename: 'MoneyV2', amount: string, currencyCode: string }
    | { __typename: 'PricingPercentageValue', percentage: number }
   };

export type DiscountApplicationFragment =
  | DiscountApplication_AutomaticDiscountApplication_Fragment
  | DiscountApplication_DiscountCodeApplication_Fragment
  | DiscountApplication_ManualDiscountApplication_Fragment
  | DiscountApplication_ScriptDiscountApplication_Fragment
;

export type FulfillmentFragment = { trackingCompany: string | null, trackingInfo: Array<{ number: string | null, url: string | null }>, fulfillmentLineItems: { edges: Array<{ node: { quantity: number, lineItem: { currentQuantity: number, quantity: number, title: string, customAttributes: Array<{ key: string, value: string | null }>, discountAllocations: Array<{ allocatedAmount: Money, discountApplication: DiscountApplicationFragment }>, discountedTotalPrice: Money, originalTotalPrice: Money, variant: { id: string } | null } } }> } };

export type CategoryFragment = { description: string, descriptionHtml: string, handle: string, id: string, title: string, updatedAt: string, metafields: Array<MetafieldFragment | null>, image: ImageFragment | null };
