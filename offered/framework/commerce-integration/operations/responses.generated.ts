// Written by scripts/graphqlTypes/run.ts.

export type AttributeInput = {
  key: string;
  value: string;
};

export type CartAddressInput = {
  copyFromCustomerAddressId?: string | null | undefined;
  deliveryAddress?: CartDeliveryAddressInput | null | undefined;
};

export type CartBuyerIdentityInput = {
  companyLocationId?: string | null | undefined;
  countryCode?: string | null | undefined;
  customerAccessToken?: string | null | undefined;
  email?: string | null | undefined;
  phone?: string | null | undefined;
  preferences?: CartPreferencesInput | null | undefined;
};

export type CartDeliveryAddressInput = {
  address1?: string | null | undefined;
  address2?: string | null | undefined;
  city?: string | null | undefined;
  company?: string | null | undefined;
  countryCode?: string | null | undefined;
  firstName?: string | null | undefined;
  lastName?: string | null | undefined;
  phone?: string | null | undefined;
  provinceCode?: string | null | undefined;
  zip?: string | null | undefined;
};

export type CartDeliveryCoordinatesPreferenceInput = {
  countryCode: string;
  latitude: number;
  longitude: number;
};

export type CartDeliveryInput = {
  addresses?: ReadonlyArray<CartSelectableAddressInput> | null | undefined;
};

export type CartDeliveryPreferenceInput = {
  coordinates?: CartDeliveryCoordinatesPreferenceInput | null | undefined;
  deliveryMethod?: ReadonlyArray<string> | null | undefined;
  pickupHandle?: ReadonlyArray<string> | null | undefined;
};

export type CartErrorCode =
  | 'ADDRESS_FIELD_CONTAINS_EMOJIS'
  | 'ADDRESS_FIELD_CONTAINS_HTML_TAGS'
  | 'ADDRESS_FIELD_CONTAINS_URL'
  | 'ADDRESS_FIELD_DOES_NOT_MATCH_EXPECTED_PATTERN'
  | 'ADDRESS_FIELD_IS_REQUIRED'
  | 'ADDRESS_FIELD_IS_TOO_LONG'
  | 'BUNDLES_AND_ADDONS_CANNOT_BE_MIXED'
  | 'BUYER_CANNOT_PURCHASE_FOR_COMPANY_LOCATION'
  | 'CART_TOO_LARGE'
  | 'GIFT_CARD_RECIPIENT_INVALID'
  | 'INVALID'
  | 'INVALID_COMPANY_LOCATION'
  | 'INVALID_DELIVERY_ADDRESS_ID'
  | 'INVALID_DELIVERY_GROUP'
  | 'INVALID_DELIVERY_OPTION'
  | 'INVALID_INCREMENT'
  | 'INVALID_MERCHANDISE_LINE'
  | 'INVALID_METAFIELDS'
  | 'INVALID_PAYMENT'
  | 'INVALID_PAYMENT_DEFERRED_PAYMENT_REQUIRED'
  | 'INVALID_PAYMENT_EMPTY_CART'
  | 'INVALID_ZIP_CODE_FOR_COUNTRY'
  | 'INVALID_ZIP_CODE_FOR_PROVINCE'
  | 'LESS_THAN'
  | 'MAXIMUM_EXCEEDED'
  | 'MERCHANDISE_LINE_TRANSFORMERS_RUN_ERROR'
  | 'MERCHANDISE_NOT_APPLICABLE'
  | 'MINIMUM_NOT_MET'
  | 'MISSING_CUSTOMER_ACCESS_TOKEN'
  | 'MISSING_DISCOUNT_CODE'
  | 'MISSING_NOTE'
  | 'NOTE_TOO_LONG'
  | 'ONLY_ONE_DELIVERY_ADDRESS_CAN_BE_SELECTED'
  | 'PARENT_LINE_INVALID_REFERENCE'
  | 'PARENT_LINE_NESTING_TOO_DEEP'
  | 'PARENT_LINE_NOT_FOUND'
  | 'PARENT_LINE_OPERATION_BLOCKED'
  | 'PAYMENTS_CREDIT_CARD_BASE_EXPIRED'
  | 'PAYMENTS_CREDIT_CARD_BASE_GATEWAY_NOT_SUPPORTED'
  | 'PAYMENTS_CREDIT_CARD_GENERIC'
  | 'PAYMENTS_CREDIT_CARD_MONTH_INCLUSION'
  | 'PAYMENTS_CREDIT_CARD_NUMBER_INVALID'
  | 'PAYMENTS_CREDIT_CARD_NUMBER_INVALID_FORMAT'
  | 'PAYMENTS_CREDIT_CARD_VERIFICATION_VALUE_BLANK'
  | 'PAYMENTS_CREDIT_CARD_VERIFICATION_VALUE_INVALID_FOR_CARD_TYPE'
  | 'PAYMENTS_CREDIT_CARD_YEAR_EXPIRED'
  | 'PAYMENTS_CREDIT_CARD_YEAR_INVALID_EXPIRY_YEAR'
  | 'PAYMENT_METHOD_NOT_APPLICABLE'
  | 'PAYMENT_METHOD_NOT_SUPPORTED'
  | 'PENDING_DELIVERY_GROUPS'
  | 'PROVINCE_NOT_FOUND'
  | 'SELLING_PLAN_NOT_APPLICABLE'
  | 'SERVICE_UNAVAILABLE'
  | 'TOO_MANY_DELIVERY_ADDRESSES'
  | 'UNSPECIFIED_ADDRESS_ERROR'
  | 'VALIDATION_CUSTOM'
  | 'VARIANT_REQUIRES_SELLING_PLAN'
  | 'ZIP_CODE_NOT_SUPPORTED';

export type CartInput = {
  attributes?: ReadonlyArray<AttributeInput> | null | undefined;
  buyerIdentity?: CartBuyerIdentityInput | null | undefined;
  delivery?: CartDeliveryInput | null | undefined;
  discountCodes?: ReadonlyArray<string> | null | undefined;
  giftCardCodes?: ReadonlyArray<string> | null | undefined;
  lines?: ReadonlyArray<CartLineInput> | null | undefined;
  metafields?: ReadonlyArray<CartInputMetafieldInput> | null | undefined;
  note?: string | null | undefined;
};

export type CartInputMetafieldInput = {
  key: string;
  type: string;
  value: string;
};

export type CartLineInput = {
  attributes?: ReadonlyArray<AttributeInput> | null | undefined;
  merchandiseId: string;
  parent?: CartLineParentInput | null | undefined;
  quantity?: number | null | undefined;
  sellingPlanId?: string | null | undefined;
};

export type CartLineParentInput = {
  lineId?: string | null | undefined;
  merchandiseId?: string | null | undefined;
};

export type CartLineUpdateInput = {
  attributes?: ReadonlyArray<AttributeInput> | null | undefined;
  id: string;
  merchandiseId?: string | null | undefined;
  quantity?: number | null | undefined;
  sellingPlanId?: string | null | undefined;
};

export type CartPreferencesInput = {
  delivery?: CartDeliveryPreferenceInput | null | undefined;
  wallet?: ReadonlyArray<string> | null | undefined;
};

export type CartSelectableAddressInput = {
  address: CartAddressInput;
  oneTimeUse?: boolean | null | undefined;
  selected?: boolean | null | undefined;
  validationStrategy?: string | null | undefined;
};

export type CategoryFilter = {
  id: string;
};

export type CustomerAccessTokenCreateInput = {
  email: string;
  password: string;
};

export type CustomerCreateInput = {
  acceptsMarketing?: boolean | null | undefined;
  email: string;
  firstName?: string | null | undefined;
  lastName?: string | null | undefined;
  password: string;
  phone?: string | null | undefined;
};

export type CustomerUpdateInput = {
  acceptsMarketing?: boolean | null | undefined;
  email?: string | null | undefined;
  firstName?: string | null | undefined;
  lastName?: string | null | undefined;
  password?: string | null | undefined;
  phone?: string | null | undefined;
};

export type HasMetafieldsIdentifier = {
  key: string;
  namespace?: string | null | undefined;
};

export type MailingAddressInput = {
  address1?: string | null | undefined;
  address2?: string | null | undefined;
  city?: string | null | undefined;
  company?: string | null | undefined;
  country?: string | null | undefined;
  firstName?: string | null | undefined;
  lastName?: string | null | undefined;
  phone?: string | null | undefined;
  province?: string | null | undefined;
  zip?: string | null | undefined;
};

export type MetafieldFilter = {
  key: string;
  namespace: string;
  value: string;
};

export type MoneyInput = {
  amount: string;
  currencyCode: string;
};

export type PriceRangeFilter = {
  max?: number | null | undefined;
  min?: number | null | undefined;
};

export type ProductCollectionSortKeys =
  | 'BEST_SELLING'
  | 'COLLECTION_DEFAULT'
  | 'CREATED'
  | 'ID'
  | 'MANUAL'
  | 'PRICE'
  | 'RELEVANCE'
  | 'TITLE';

export type ProductFilter = {
  available?: boolean | null | undefined;
  category?: CategoryFilter | null | undefined;
  price?: PriceRangeFilter | null | undefined;
  productMetafield?: MetafieldFilter | null | undefined;
  productType?: string | null | undefined;
  productVendor?: string | null | undefined;
  tag?: string | null | undefined;
  taxonomyMetafield?: TaxonomyMetafieldFilter | null | undefined;
  variantMetafield?: MetafieldFilter | null | undefined;
  variantOption?: VariantOptionFilter | null | undefined;
};

export type ProductSortKeys =
  | 'BEST_SELLING'
  | 'CREATED_AT'
  | 'ID'
  | 'PRICE'
  | 'PRODUCT_TYPE'
  | 'RELEVANCE'
  | 'TITLE'
  | 'UPDATED_AT'
  | 'VENDOR';

export type TaxonomyMetafieldFilter = {
  key: string;
  namespace: string;
  value: string;
};

export type VariantOptionFilter = {
  name: string;
  value: string;
};

export type CheckoutCreateInput = {
  allowPartialAddresses?: boolean | null | undefined;
  buyerIdentity?: CheckoutBuyerIdentityInput | null | undefined;
  customAttributes?: ReadonlyArray<AttributeInput> | null | undefined;
  email?: string | null | undefined;
  lineItems?: ReadonlyArray<CheckoutLineItemInput> | null | undefined;
  note?: string | null | undefined;
  shippingAddress?: MailingAddressInput | null | undefined;
};

export type CheckoutBuyerIdentityInput = {
  countryCode: string;
};

export type CheckoutLineItemInput = {
  customAttributes?: ReadonlyArray<AttributeInput> | null | undefined;
  quantity: number;
  variantId: string;
};

export type CheckoutLineItemUpdateInput = {
  customAttributes?: ReadonlyArray<AttributeInput> | null | undefined;
  id?: string | null | undefined;
  quantity?: number | null | undefined;
  variantId?: string | null | undefined;
};

export type CreditCardPaymentInputV2 = {
  billingAddress: MailingAddressInput;
  idempotencyKey: string;
  paymentAmount: MoneyInput;
  test?: boolean | null | undefined;
  vaultId: string;
};

export type MetafieldFragment = { createdAt: string, description: string | null, id: string, key: string, namespace: string, type: string, updatedAt: string, value: string };

export type ImageFragment = { id: string | null, originalSrc: string, altText: string | null, height: number | null, width: number | null };

export type VariantFragment = { availableForSale: boolean, currentlyNotInStock: boolean, id: string, quantityAvailable?: number | null, requiresShipping: boolean, sku: string | null, title: string, weight: number | null, weightUnit: string, metafields: Array<MetafieldFragment | null>, storeAvailability?: { edges: Array<{ node: { available: boolean, pickUpTime: string, location: { id: string, name: string, address: { address1: string | null, address2: string | null, city: string | null, country: string | null, countryCode: string | null, formatted: Array<string>, latitude: number | null, longitude: number | null, phone: string | null, province: string | null, provinceCode: string | null, zip: string | null } } } }> }, compareAtPriceV2: { amount: string, currencyCode: string } | null, image: ImageFragment | null, priceV2: { amount: string, currencyCode: string }, selectedOptions: Array<{ name: string, value: string }>, unitPrice: { amount: string, currencyCode: string } | null, unitPriceMeasurement: { measuredType: string | null, quantityUnit: string | null, quantityValue: number, referenceUnit: string | null, referenceValue: number } | null, swatch1x: { alt: string | null, uri: string } | null, swatch2x: { alt: string | null, uri: string } | null, swatch3x: { alt: string | null, uri: string } | null };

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

export type ProductFragment = { availableForSale: boolean, createdAt: string, description: string, descriptionHtml: string, handle: string, id: string, onlineStoreUrl: string | null, productType: string, publishedAt: string, tags?: Array<string>, title: string, totalInventory?: number | null, updatedAt: string, vendor: string, collections: { edges: Array<{ node: { id: string, title: string, handle: string } }> }, images: { edges: Array<{ node: ImageFragment }> }, media: { edges: Array<{ node: MediaFragment }> }, metafields: Array<MetafieldFragment | null>, variants: { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean }, edges: Array<{ cursor: string, node: VariantFragment }> }, compareAtPriceRange: { maxVariantPrice: { amount: string, currencyCode: string }, minVariantPrice: { amount: string, currencyCode: string } }, options: Array<{ id: string, name: string, values: Array<string> }>, priceRange: { maxVariantPrice: { amount: string, currencyCode: string }, minVariantPrice: { amount: string, currencyCode: string } }, seo: { description: string | null, title: string | null } };

export type SellingPlanFragment = { description: string | null, id: string, name: string, recurringDeliveries: boolean, options: Array<{ name: string | null, value: string | null }>, priceAdjustments: Array<{ orderCount: number | null, adjustmentValue:
      | { __typename: 'SellingPlanFixedAmountPriceAdjustment', adjustmentAmount: { amount: string, currencyCode: string } }
      | { __typename: 'SellingPlanFixedPriceAdjustment', price: { amount: string, currencyCode: string } }
      | { __typename: 'SellingPlanPercentagePriceAdjustment', adjustmentPercentage: number }
     }> };

export type SellingPlanAllocationFragment = { priceAdjustments: Array<{ compareAtPrice: { amount: string, currencyCode: string }, perDeliveryPrice: { amount: string, currencyCode: string }, price: { amount: string, currencyCode: string }, unitPrice: { amount: string, currencyCode: string } | null }>, sellingPlan: SellingPlanFragment };

export type CartProductFragment = { availableForSale: boolean, description: string, handle: string, id: string, productType: string, tags?: Array<string>, title: string, totalInventory?: number | null, vendor: string, images: { edges: Array<{ node: ImageFragment }> }, metafields: Array<MetafieldFragment | null>, options: Array<{ id: string, name: string, values: Array<string> }> };

type CartApiLine_CartLine_Fragment = { id: string, quantity: number, attributes: Array<{ key: string, value: string | null }>, discountAllocations: Array<
    | { discountedAmount: { amount: string, currencyCode: string } }
  >, estimatedCost: { subtotalAmount: { amount: string, currencyCode: string }, totalAmount: { amount: string, currencyCode: string } }, merchandise: (
    { product: CartProductFragment }
    & VariantFragment
  ), sellingPlanAllocation?: SellingPlanAllocationFragment | null };

type CartApiLine_ComponentizableCartLine_Fragment = { id: string, quantity: number, attributes: Array<{ key: string, value: string | null }>, discountAllocations: Array<
    | { discountedAmount: { amount: string, currencyCode: string } }
  >, estimatedCost: { subtotalAmount: { amount: string, currencyCode: string }, totalAmount: { amount: string, currencyCode: string } }, merchandise: (
    { product: CartProductFragment }
    & VariantFragment
  ), sellingPlanAllocation?: SellingPlanAllocationFragment | null };

export type CartApiLineFragment =
  | CartApiLine_CartLine_Fragment
  | CartApiLine_ComponentizableCartLine_Fragment
;

export type AddressFragment = { address1: string | null, address2: string | null, city: string | null, company: string | null, country: string | null, countryCodeV2: string | null, firstName: string | null, formatted: Array<string>, formattedArea: string | null, id: string, lastName: string | null, latitude: number | null, longitude: number | null, name: string | null, phone: string | null, province: string | null, provinceCode: string | null, zip: string | null };

export type CustomerFragment = { acceptsMarketing: boolean, createdAt: string, displayName: string, email: string | null, firstName: string | null, id: string, lastName: string | null, phone: string | null, tags?: Array<string>, updatedAt: string, metafields: Array<MetafieldFragment | null> };

export type CartApiObjectFragment = { checkoutUrl: string, createdAt: string, id: string, note: string | null, updatedAt: string, lines: { edges: Array<{ node: CartApiLineFragment }> }, attributes: Array<{ key: string, value: string | null }>, buyerIdentity: { countryCode: string | null, email: string | null, phone: string | null, customer: CustomerFragment | null }, discountCodes: Array<{ applicable: boolean, code: string }>, estimatedCost: { subtotalAmount: { amount: string, currencyCode: string }, totalAmount: { amount: string, currencyCode: string }, totalDutyAmount: { amount: string, currencyCode: string } | null, totalTaxAmount: { amount: string, currencyCode: string } | null } };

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

export type OrderItemFragment = { currentQuantity: number, quantity: number, title: string, customAttributes: Array<{ key: string, value: string | null }>, discountAllocations: Array<{ allocatedAmount: { amount: string, currencyCode: string }, discountApplication: DiscountApplicationFragment }>, discountedTotalPrice: { amount: string, currencyCode: string }, originalTotalPrice: { amount: string, currencyCode: string }, variant: (
    { product: ProductFragment }
    & VariantFragment
  ) | null };

export type FulfillmentFragment = { trackingCompany: string | null, trackingInfo: Array<{ number: string | null, url: string | null }>, fulfillmentLineItems: { edges: Array<{ node: { quantity: number, lineItem: { currentQuantity: number, quantity: number, title: string, customAttributes: Array<{ key: string, value: string | null }>, discountAllocations: Array<{ allocatedAmount: { amount: string, currencyCode: string }, discountApplication: DiscountApplicationFragment }>, discountedTotalPrice: { amount: string, currencyCode: string }, originalTotalPrice: { amount: string, currencyCode: string }, variant: { id: string } | null } } }> } };

export type OrderFragment = { canceledAt: string | null, currencyCode: string, customerLocale: string | null, customerUrl: string | null, edited: boolean, email: string | null, financialStatus: string | null, fulfillmentStatus: string, id: string, name: string, orderNumber: number, phone: string | null, processedAt: string, statusUrl: string, discountApplications: { edges: Array<{ cursor: string, node: DiscountApplicationFragment }> }, lineItems: { edges: Array<{ node: OrderItemFragment }> }, metafields: Array<MetafieldFragment | null>, currentSubtotalPrice: { amount: string, currencyCode: string }, currentTotalDuties: { amount: string, currencyCode: string } | null, currentTotalPrice: { amount: string, currencyCode: string }, currentTotalTax: { amount: string, currencyCode: string }, originalTotalDuties: { amount: string, currencyCode: string } | null, originalTotalPrice: { amount: string, currencyCode: string }, shippingAddress: AddressFragment | null, subtotalPriceV2: { amount: string, currencyCode: string } | null, successfulFulfillments: Array<FulfillmentFragment> | null, totalPriceV2: { amount: string, currencyCode: string }, totalRefundedV2: { amount: string, currencyCode: string }, totalShippingPriceV2: { amount: string, currencyCode: string }, totalTaxV2: { amount: string, currencyCode: string } | null };

export type CategoryFragment = { description: string, descriptionHtml: string, handle: string, id: string, title: string, updatedAt: string, metafields: Array<MetafieldFragment | null>, image: ImageFragment | null };

export type BasicVariantFragment = { id: string, availableForSale: boolean, title: string, selectedOptions: Array<{ name: string, value: string }>, compareAtPriceV2: { amount: string, currencyCode: string } | null, priceV2: { amount: string, currencyCode: string } };

export type BasicProductFragment = { availableForSale: boolean, handle: string, id: string, onlineStoreUrl: string | null, productType: string, tags?: Array<string>, title: string, totalInventory?: number | null, vendor: string, images: { edges: Array<{ node: ImageFragment }> }, metafields?: Array<MetafieldFragment | null>, compareAtPriceRange: { maxVariantPrice: { amount: string, currencyCode: string }, minVariantPrice: { amount: string, currencyCode: string } }, options?: Array<{ id: string, name: string, values: Array<string> }>, priceRange: { maxVariantPrice: { amount: string, currencyCode: string }, minVariantPrice: { amount: string, currencyCode: string } }, variants?: { edges: Array<{ node: BasicVariantFragment }> } };

export type ProductIndexFragment = (
  { products: { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean }, edges: Array<{ cursor: string, node: BasicProductFragment }>, filters: Array<{ id: string, label: string, type: string, values: Array<{ id: string, label: string, count: number, input: string }> }> } }
  & CategoryFragment
);

export type SavedAddressesFragment = { addresses: { edges: Array<{ node: AddressFragment }> }, defaultAddress: { id: string } | null };

export type CartItemFragment = { id: string, quantity: number, title: string, customAttributes: Array<{ key: string, value: string | null }>, discountAllocations: Array<{ allocatedAmount: { amount: string, currencyCode: string }, discountApplication: DiscountApplicationFragment }>, unitPrice: { amount: string, currencyCode: string } | null, variant: (
    { product: ProductFragment }
    & VariantFragment
  ) | null };

export type ShippingRateFragment = { handle: string, title: string, priceV2: { amount: string, currencyCode: string } };

export type CartFragment = { completedAt: string | null, createdAt: string, currencyCode: string, email: string | null, id: string, note: string | null, orderStatusUrl: string | null, ready: boolean, requiresShipping: boolean, taxExempt: boolean, taxesIncluded: boolean, updatedAt: string, webUrl: string, discountApplications: { edges: Array<{ cursor: string, node: DiscountApplicationFragment }> }, lineItems: { edges: Array<{ node: CartItemFragment }> }, appliedGiftCards: Array<{ id: string, lastCharacters: string, amountUsedV2: { amount: string, currencyCode: string }, balanceV2: { amount: string, currencyCode: string }, presentmentAmountUsed: { amount: string, currencyCode: string } }>, buyerIdentity: { countryCode: string | null }, customAttributes: Array<{ key: string, value: string | null }>, lineItemsSubtotalPrice: { amount: string, currencyCode: string }, paymentDueV2: { amount: string, currencyCode: string }, shippingAddress: AddressFragment | null, shippingDiscountAllocations: Array<{ allocatedAmount: { amount: string, currencyCode: string }, discountApplication: DiscountApplicationFragment }>, shippingLine: ShippingRateFragment | null, subtotalPriceV2: { amount: string, currencyCode: string }, totalDuties: { amount: string, currencyCode: string } | null, totalPriceV2: { amount: string, currencyCode: string }, totalTaxV2: { amount: string, currencyCode: string }, order: OrderFragment | null };

export type PaymentFragment = { errorMessage: string | null, id: string, idempotencyKey: string | null, nextActionUrl: string | null, ready: boolean, test: boolean, amountV2: { amount: string, currencyCode: string }, billingAddress: AddressFragment | null, checkout: { id: string }, creditCard: { brand: string | null, expiryMonth: number | null, expiryYear: number | null, firstDigits: string | null, firstName: string | null, lastDigits: string | null, lastName: string | null, maskedNumber: string | null } | null, transaction: { kind: string, statusV2: string | null, test: boolean, amountV2: { amount: string, currencyCode: string } } | null };

export type CartApiBuyerIdentityUpdateMutationVariables = {
  buyerIdentity: CartBuyerIdentityInput;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiBuyerIdentityUpdateMutation = { cartBuyerIdentityUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiDiscountCodesUpdateMutationVariables = {
  discountCodes: ReadonlyArray<string>;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiDiscountCodesUpdateMutation = { cartDiscountCodesUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiLinesAddMutationVariables = {
  lines: ReadonlyArray<CartLineInput>;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiLinesAddMutation = { cartLinesAdd: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiLinesRemoveMutationVariables = {
  ids: ReadonlyArray<string>;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiLinesRemoveMutation = { cartLinesRemove: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiLinesUpdateMutationVariables = {
  lines: ReadonlyArray<CartLineUpdateInput>;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiLinesUpdateMutation = { cartLinesUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiObjectCreateMutationVariables = {
  input: CartInput;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiObjectCreateMutation = { cartCreate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type AllCategoriesQueryVariables = {
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  after?: string | null | undefined;
  first?: number | null | undefined;
};

export type AllCategoriesQuery = { collections: { pageInfo: { hasNextPage: boolean }, edges: Array<{ cursor: string, node: CategoryFragment }> } };

export type CartApiObjectByIdQueryVariables = {
  id: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiObjectByIdQuery = { cart: CartApiObjectFragment | null };

export type CategoryQueryVariables = {
  id?: string | null | undefined;
  handle?: string | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
};

export type CategoryQuery = { collection: (
    { __typename: 'Collection' }
    & CategoryFragment
  ) | null };

export type CustomerOrderHistoryQueryVariables = {
  customerAccessToken: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
  after?: string | null | undefined;
  first?: number | null | undefined;
};

export type CustomerOrderHistoryQuery = { customer: { firstName: string | null, lastName: string | null, orders: { pageInfo: { hasNextPage: boolean }, edges: Array<{ cursor: string, node: OrderFragment }> } } | null };

export type OrderDetailsByIdQueryVariables = {
  id: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type OrderDetailsByIdQuery = { node:
    | { __typename: 'MailingAddress' }
    | (
      { __typename: 'Order' }
      & OrderFragment
    )
    | { __typename: 'Product' }
    | { __typename: 'Checkout' }
   | null };

export type ProductQueryVariables = {
  id?: string | null | undefined;
  handle?: string | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type ProductQuery = { product: (
    { __typename: 'Product' }
    & ProductFragment
  ) | null };

export type ProductVariantsQueryVariables = {
  id: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeStoreAvailability: boolean;
  after?: string | null | undefined;
};

export type ProductVariantsQuery = { product: { variants: { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean }, edges: Array<{ cursor: string, node: VariantFragment }> } } | null };

export type ProductsByIdsQueryVariables = {
  ids: ReadonlyArray<string>;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductMetadata: boolean;
  includeProductOptions: boolean;
  includeProductTags: boolean;
  includeProductVariants: boolean;
};

export type ProductsByIdsQuery = { nodes: Array<
    | { __typename: 'MailingAddress' }
    | { __typename: 'Order' }
    | (
      { __typename: 'Product' }
      & BasicProductFragment
    )
    | { __typename: 'Checkout' }
   | null> };

export type ProductIndexQueryVariables = {
  id?: string | null | undefined;
  handle?: string | null | undefined;
  sortKey?: ProductCollectionSortKeys | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductMetadata: boolean;
  includeProductOptions: boolean;
  includeProductTags: boolean;
  includeProductVariants: boolean;
  after?: string | null | undefined;
  before?: string | null | undefined;
  first?: number | null | undefined;
  last?: number | null | undefined;
  reverse?: boolean | null | undefined;
  filters?: ReadonlyArray<ProductFilter> | null | undefined;
};

export type ProductIndexQuery = { collection: (
    { __typename: 'Collection' }
    & ProductIndexFragment
  ) | null };

export type SearchQueryVariables = {
  sortKey?: ProductSortKeys | null | undefined;
  query?: string | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
  after?: string | null | undefined;
  before?: string | null | undefined;
  first?: number | null | undefined;
  last?: number | null | undefined;
  reverse?: boolean | null | undefined;
};

export type SearchQuery = { products: { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean }, edges: Array<{ cursor: string, node: ProductFragment }> } };

export type CartApiAttributesUpdateMutationVariables = {
  attributes: ReadonlyArray<AttributeInput>;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiAttributesUpdateMutation = { cartAttributesUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiNoteUpdateMutationVariables = {
  note: string;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiNoteUpdateMutation = { cartNoteUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type SetCartUserTokenMutationVariables = {
  buyerIdentity: CartBuyerIdentityInput;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
};

export type SetCartUserTokenMutation = { cartBuyerIdentityUpdate: { cart: { id: string } | null, userErrors: Array<{ code: CartErrorCode | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutCompleteWithCreditCardV2MutationVariables = {
  checkoutId: string;
  payment: CreditCardPaymentInputV2;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutCompleteWithCreditCardV2Mutation = { checkoutCompleteWithCreditCardV2: { checkout: { order: OrderFragment | null } | null, payment: PaymentFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutCreateMutationVariables = {
  input: CheckoutCreateInput;
  queueToken?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutCreateMutation = { checkoutCreate: { queueToken: string | null, checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutCustomerAssociateV2MutationVariables = {
  checkoutId: string;
  customerAccessToken: string;
};

export type CheckoutCustomerAssociateV2Mutation = { checkoutCustomerAssociateV2: { checkout: { id: string } | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }>, customer: { id: string } | null } | null };

export type CheckoutCustomerDisassociateV2MutationVariables = {
  checkoutId: string;
};

export type CheckoutCustomerDisassociateV2Mutation = { checkoutCustomerDisassociateV2: { checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutDiscountCodeApplyV2MutationVariables = {
  discountCode: string;
  checkoutId: string;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutDiscountCodeApplyV2Mutation = { checkoutDiscountCodeApplyV2: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutDiscountCodeRemoveMutationVariables = {
  checkoutId: string;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutDiscountCodeRemoveMutation = { checkoutDiscountCodeRemove: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutEmailUpdateV2MutationVariables = {
  checkoutId: string;
  email: string;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutEmailUpdateV2Mutation = { checkoutEmailUpdateV2: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutLineItemsAddMutationVariables = {
  lineItems: ReadonlyArray<CheckoutLineItemInput>;
  checkoutId: string;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutLineItemsAddMutation = { checkoutLineItemsAdd: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutLineItemsRemoveMutationVariables = {
  checkoutId: string;
  lineItemIds: ReadonlyArray<string>;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutLineItemsRemoveMutation = { checkoutLineItemsRemove: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutLineItemsUpdateMutationVariables = {
  checkoutId: string;
  lineItems: ReadonlyArray<CheckoutLineItemUpdateInput>;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutLineItemsUpdateMutation = { checkoutLineItemsUpdate: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutShippingAddressUpdateV2MutationVariables = {
  shippingAddress: MailingAddressInput;
  checkoutId: string;
};

export type CheckoutShippingAddressUpdateV2Mutation = { checkoutShippingAddressUpdateV2: { checkout: { id: string } | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutShippingLineUpdateMutationVariables = {
  checkoutId: string;
  shippingRateHandle: string;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutShippingLineUpdateMutation = { checkoutShippingLineUpdate: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CustomerAccessTokenCreateMutationVariables = {
  input: CustomerAccessTokenCreateInput;
};

export type CustomerAccessTokenCreateMutation = { customerAccessTokenCreate: { customerAccessToken: { accessToken: string, expiresAt: string } | null, customerUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CustomerAccessTokenDeleteMutationVariables = {
  customerAccessToken: string;
};

export type CustomerAccessTokenDeleteMutation = { customerAccessTokenDelete: { deletedAccessToken: string | null, deletedCustomerAccessTokenId: string | null, userErrors: Array<{ field: Array<string> | null, message: string }> } | null };

export type CustomerAccessTokenRenewMutationVariables = {
  customerAccessToken: string;
};

export type CustomerAccessTokenRenewMutation = { customerAccessTokenRenew: { userErrors: Array<{ field: Array<string> | null, message: string }>, customerAccessToken: { accessToken: string, expiresAt: string } | null } | null };

export type CustomerAddressCreateMutationVariables = {
  customerAccessToken: string;
  address: MailingAddressInput;
};

export type CustomerAddressCreateMutation = { customerAddressCreate: { customerAddress: AddressFragment | null, customerUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CustomerAddressDeleteMutationVariables = {
  id: string;
  customerAccessToken: string;
};

export type CustomerAddressDeleteMutation = { customerAddressDelete: { deletedCustomerAddressId: string | null, customerUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CustomerAddressUpdateMutationVariables = {
  customerAccessToken: string;
  id: string;
  address: MailingAddressInput;
};

export type CustomerAddressUpdateMutation = { customerAddressUpdate: { customerAddress: AddressFragment | null, customerUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CustomerCreateMutationVariables = {
  input: CustomerCreateInput;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
};

export type CustomerCreateMutation = { customerCreate: { userErrors: Array<{ field: Array<string> | null, message: string }>, customer: CustomerFragment | null, customerUserErrors: Array<{ field: Array<string> | null, message: string }> } | null };

export type CustomerDefaultAddressUpdateMutationVariables = {
  customerAccessToken: string;
  addressId: string;
};

export type CustomerDefaultAddressUpdateMutation = { customerDefaultAddressUpdate: { customer: { id: string } | null, customerUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CustomerRecoverMutationVariables = {
  email: string;
};

export type CustomerRecoverMutation = { customerRecover: { customerUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CustomerUpdateMutationVariables = {
  customerAccessToken: string;
  customer: CustomerUpdateInput;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
};

export type CustomerUpdateMutation = { customerUpdate: { customer: CustomerFragment | null, customerAccessToken: { accessToken: string, expiresAt: string } | null, customerUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type AddressByIdQueryVariables = {
  id: string;
};

export type AddressByIdQuery = { node:
    | (
      { __typename: 'MailingAddress' }
      & AddressFragment
    )
    | { __typename: 'Order' }
    | { __typename: 'Product' }
    | { __typename: 'Checkout' }
   | null };

export type GetCartApiDiscountCodesQueryVariables = {
  id: string;
};

export type GetCartApiDiscountCodesQuery = { cart: { discountCodes: Array<{ code: string }> } | null };

export type AvailableShippingMethodsQueryVariables = {
  id: string;
};

export type AvailableShippingMethodsQuery = { node:
    | { __typename: 'MailingAddress' }
    | { __typename: 'Order' }
    | { __typename: 'Product' }
    | { __typename: 'Checkout', availableShippingRates: { ready: boolean, shippingRates: Array<ShippingRateFragment> | null } | null }
   | null };

export type CartByIdQueryVariables = {
  id: string;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CartByIdQuery = { node:
    | { __typename: 'MailingAddress' }
    | { __typename: 'Order' }
    | { __typename: 'Product' }
    | (
      { __typename: 'Checkout' }
      & CartFragment
    )
   | null };

export type CustomerCartQueryVariables = {
  customerAccessToken: string;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CustomerCartQuery = { customer: { lastIncompleteCheckout: CartFragment | null } | null };

export type CustomerCartIdQueryVariables = {
  customerAccessToken: string;
};

export type CustomerCartIdQuery = { customer: { lastIncompleteCheckout: { id: string } | null } | null };

export type OrderDetailsByCheckoutIdQueryVariables = {
  checkoutId: string;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type OrderDetailsByCheckoutIdQuery = { node:
    | { __typename: 'MailingAddress' }
    | { __typename: 'Order' }
    | { __typename: 'Product' }
    | { __typename: 'Checkout', order: OrderFragment | null }
   | null };

export type CustomerQueryVariables = {
  customerAccessToken: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
};

export type CustomerQuery = { customer: CustomerFragment | null };

export type PaymentSettingsQueryVariables = object;

export type PaymentSettingsQuery = { shop: { paymentSettings: { cardVaultUrl: string, acceptedCardBrands: Array<string>, shopifyPaymentsAccountId: string | null, supportedDigitalWallets: Array<string>, currencyCode: string, enabledPresentmentCurrencies: Array<string>, countryCode: string } } };

export type SavedAddressesQueryVariables = {
  customerAccessToken: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
};

export type SavedAddressesQuery = { customer: SavedAddressesFragment | null };

export type Operations = {
  cartApiBuyerIdentityUpdate: { variables: CartApiBuyerIdentityUpdateMutationVariables, answer: CartApiBuyerIdentityUpdateMutation };
  cartApiDiscountCodesUpdate: { variables: CartApiDiscountCodesUpdateMutationVariables, answer: CartApiDiscountCodesUpdateMutation };
  cartApiLinesAdd: { variables: CartApiLinesAddMutationVariables, answer: CartApiLinesAddMutation };
  cartApiLinesRemove: { variables: CartApiLinesRemoveMutationVariables, answer: CartApiLinesRemoveMutation };
  cartApiLinesUpdate: { variables: CartApiLinesUpdateMutationVariables, answer: CartApiLinesUpdateMutation };
  cartApiObjectCreate: { variables: CartApiObjectCreateMutationVariables, answer: CartApiObjectCreateMutation };
  allCategories: { variables: AllCategoriesQueryVariables, answer: AllCategoriesQuery };
  cartApiObjectById: { variables: CartApiObjectByIdQueryVariables, answer: CartApiObjectByIdQuery };
  category: { variables: CategoryQueryVariables, answer: CategoryQuery };
  customerOrderHistory: { variables: CustomerOrderHistoryQueryVariables, answer: CustomerOrderHistoryQuery };
  orderDetailsById: { variables: OrderDetailsByIdQueryVariables, answer: OrderDetailsByIdQuery };
  product: { variables: ProductQueryVariables, answer: ProductQuery };
  productVariants: { variables: ProductVariantsQueryVariables, answer: ProductVariantsQuery };
  productsByIds: { variables: ProductsByIdsQueryVariables, answer: ProductsByIdsQuery };
  productIndex: { variables: ProductIndexQueryVariables, answer: ProductIndexQuery };
  search: { variables: SearchQueryVariables, answer: SearchQuery };
  cartApiAttributesUpdate: { variables: CartApiAttributesUpdateMutationVariables, answer: CartApiAttributesUpdateMutation };
  cartApiNoteUpdate: { variables: CartApiNoteUpdateMutationVariables, answer: CartApiNoteUpdateMutation };
  setCartUserToken: { variables: SetCartUserTokenMutationVariables, answer: SetCartUserTokenMutation };
  checkoutCompleteWithCreditCardV2: { variables: CheckoutCompleteWithCreditCardV2MutationVariables, answer: CheckoutCompleteWithCreditCardV2Mutation };
  checkoutCreate: { variables: CheckoutCreateMutationVariables, answer: CheckoutCreateMutation };
  checkoutCustomerAssociateV2: { variables: CheckoutCustomerAssociateV2MutationVariables, answer: CheckoutCustomerAssociateV2Mutation };
  checkoutCustomerDisassociateV2: { variables: CheckoutCustomerDisassociateV2MutationVariables, answer: CheckoutCustomerDisassociateV2Mutation };
  checkoutDiscountCodeApplyV2: { variables: CheckoutDiscountCodeApplyV2MutationVariables, answer: CheckoutDiscountCodeApplyV2Mutation };
  checkoutDiscountCodeRemove: { variables: CheckoutDiscountCodeRemoveMutationVariables, answer: CheckoutDiscountCodeRemoveMutation };
  checkoutEmailUpdateV2: { variables: CheckoutEmailUpdateV2MutationVariables, answer: CheckoutEmailUpdateV2Mutation };
  checkoutLineItemsAdd: { variables: CheckoutLineItemsAddMutationVariables, answer: CheckoutLineItemsAddMutation };
  checkoutLineItemsRemove: { variables: CheckoutLineItemsRemoveMutationVariables, answer: CheckoutLineItemsRemoveMutation };
  checkoutLineItemsUpdate: { variables: CheckoutLineItemsUpdateMutationVariables, answer: CheckoutLineItemsUpdateMutation };
  checkoutShippingAddressUpdateV2: { variables: CheckoutShippingAddressUpdateV2MutationVariables, answer: CheckoutShippingAddressUpdateV2Mutation };
  checkoutShippingLineUpdate: { variables: CheckoutShippingLineUpdateMutationVariables, answer: CheckoutShippingLineUpdateMutation };
  customerAccessTokenCreate: { variables: CustomerAccessTokenCreateMutationVariables, answer: CustomerAccessTokenCreateMutation };
  customerAccessTokenDelete: { variables: CustomerAccessTokenDeleteMutationVariables, answer: CustomerAccessTokenDeleteMutation };
  customerAccessTokenRenew: { variables: CustomerAccessTokenRenewMutationVariables, answer: CustomerAccessTokenRenewMutation };
  customerAddressCreate: { variables: CustomerAddressCreateMutationVariables, answer: CustomerAddressCreateMutation };
  customerAddressDelete: { variables: CustomerAddressDeleteMutationVariables, answer: CustomerAddressDeleteMutation };
  customerAddressUpdate: { variables: CustomerAddressUpdateMutationVariables, answer: CustomerAddressUpdateMutation };
  customerCreate: { variables: CustomerCreateMutationVariables, answer: CustomerCreateMutation };
  customerDefaultAddressUpdate: { variables: CustomerDefaultAddressUpdateMutationVariables, answer: CustomerDefaultAddressUpdateMutation };
  customerRecover: { variables: CustomerRecoverMutationVariables, answer: CustomerRecoverMutation };
  customerUpdate: { variables: CustomerUpdateMutationVariables, answer: CustomerUpdateMutation };
  addressById: { variables: AddressByIdQueryVariables, answer: AddressByIdQuery };
  getCartApiDiscountCodes: { variables: GetCartApiDiscountCodesQueryVariables, answer: GetCartApiDiscountCodesQuery };
  availableShippingMethods: { variables: AvailableShippingMethodsQueryVariables, answer: AvailableShippingMethodsQuery };
  cartById: { variables: CartByIdQueryVariables, answer: CartByIdQuery };
  customerCart: { variables: CustomerCartQueryVariables, answer: CustomerCartQuery };
  customerCartId: { variables: CustomerCartIdQueryVariables, answer: CustomerCartIdQuery };
  orderDetailsByCheckoutId: { variables: OrderDetailsByCheckoutIdQueryVariables, answer: OrderDetailsByCheckoutIdQuery };
  customer: { variables: CustomerQueryVariables, answer: CustomerQuery };
  paymentSettings: { variables: PaymentSettingsQueryVariables, answer: PaymentSettingsQuery };
  savedAddresses: { variables: SavedAddressesQueryVariables, answer: SavedAddressesQuery };
};
