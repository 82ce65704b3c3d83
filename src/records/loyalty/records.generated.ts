// Written by scripts/graphqlTypes/run.ts.

import type * as Types from '@/records/loyalty/schema.generated';

export type VoskAddress = { city: string | null, countryCode: string | null, latitude: number | null, lineOne: string | null, lineTwo: string | null, longitude: number | null, phone: string | null, stateCode: string | null, zip: string | null };

export type AddressReduced = { city: string | null, lineOne: string | null, stateCode: string | null, zip: string | null };

export type HourOfOperation = { day: string | null, openedAt: string | null, closedAt: string | null };

export type VoskImage = { src: string | null };

export type Money = { amount: string | null, currencyCode: string | null };

export type PageInfo = { endCursor: string | null, hasNextPage: boolean };

export type Store = { id: string, imageUrl: string | null, name: string | null, type: Types.StoreTypeEnum | null, winningRadius: number | null, address: VoskAddress | null, hoursOfOperation: Array<HourOfOperation> | null };

export type StoreReduced = { id: string, name: string | null, type: Types.StoreTypeEnum | null, winningRadius: number | null, address: AddressReduced | null };

export type Buddies = { buddies: BuddyConnection | null };

export type BuddyConnection = { nodes: Array<Buddy> | null };

export type Buddy = { email: string | null, relationshipType: Types.RelationshipTypeEnum | null };

export type VoskCustomer = { id: string, birthdate: string | null, canSubmitMergeRequest: boolean | null, clothingLines: Array<string> | null, email: string | null, firstName: string | null, lastName: string | null, loyaltyProgramEnrolledAt: string | null, preferenceQuizzCompletedAt: string | null, preferredApparelSize: string | null, preferredBrands: Array<string> | null, preferredCategories: Array<string> | null, interests: Array<string> | null, vendors: Array<string> | null, preferredPantsSize: string | null, preferredShoesSize: number | null, totalLoyaltyPoints: number | null, totalPendingPoints: number | null, tier: { handle: string | null } | null, mergeRequests: { totalCount: number | null, edges: Array<{ cursor: string, node: { mergedAccountEmail: string | null, status: string | null } | null }> | null } | null };

export type CustomerGiftCard = { activeGiftCard: GiftCard | null };

export type GiftCard = { gan: string | null };

export type CustomerPunchCard = { activePunchCard: PunchCard | null };

export type PunchCard = { logoUrl: string | null, backgroundCardUrl: string | null, currentStampsCount: number | null, requiredStampsCountForCompletion: number | null, punches: Array<PunchCardProgress> | null };

export type PunchCardProgress = { stampUrl: string | null };

export type QuarterlyDiscount = { quarterlyDiscount: { currentAmount: Money | null, maximumAmount: Money | null, convertedCurrentAmount: Money | null, convertedMaximumAmount: Money | null } | null };

export type SpecialFeature = { configuration: unknown, feature: string | null, scope: Types.SpecialFeatureScopeEnum | null };

export type SpecialFeatures = { specialFeatures: Array<SpecialFeature> | null };

export type DrawingEntry = { id: string, pickupDate: string | null, pickupInstructions: string | null, pickupTimeWindow: string | null, status: Types.DrawingEntryStatusEnum | null, store: Store | null, variant: VoskVariant | null };

export type VoskVariant = { id: string, option1: string | null, sku: string | null, title: string | null, price: Money | null };

export type DrawingEntryReduced = { status: Types.DrawingEntryStatusEnum | null };

export type Drawing = { id: string, title: string | null, availabilityType: Types.DrawingAvailabilityTypeEnum | null, international: boolean | null, startAt: string | null, endAt: string | null, sizeChartUrl: string | null, drawingEntry: DrawingEntry | null, product: VoskProduct | null, sellingPlan: VoskSellingPlan | null, stores: { edges: Array<{ node: StoreReduced | null }> | null } | null, tier: { hexColor: string | null, name: string | null } | null };

export type VoskProduct = { id: string, bodyHtml: string | null, handle: string | null, title: string | null, image: VoskImage | null, images: Array<VoskImage> | null, variants: { nodes: Array<VoskVariant> | null } | null };

export type VoskSellingPlan = { id: string };

export type DrawingReduced = { id: string, title: string | null, availabilityType: Types.DrawingAvailabilityTypeEnum | null, international: boolean | null, startAt: string | null, endAt: string | null, drawingEntry: DrawingEntryReduced | null, product: ProductReduced | null, tier: { hexColor: string | null, name: string | null } | null };

export type ProductReduced = { id: string, handle: string | null, title: string | null, image: VoskImage | null, variants: { nodes: Array<VoskVariantReduced> | null } | null };

export type VoskVariantReduced = { price: Money | null };

export type MyDrawingEntry = { id: string, drawing: DrawingReduced | null, variant: { id: string } | null };

export type Achievement = { id: string, achievedAt: string | null, appLink: string | null, createdAt: string | null, description: string | null, handle: string | null, name: string | null, points: number | null, achievementProgress: AchievementProgress | null };

export type AchievementProgress = { currentProgress: number | null, requiredProgress: number | null };

export type Distance = { unit: Types.DistanceUnitEnum | null, value: number | null };

export type Moment = { id: string, createdAt: string | null, description: string | null, galleryImagesUrls: Array<string> | null, hidden: boolean | null, imageUrl: string | null, loyaltyPoints: number | null, redeemable: boolean | null, title: string | null, unlocked: boolean | null, distance: Distance | null, location: VoskAddress | null };

export type CleanOut = { id: string, description: string | null, imageUrl: string | null, title: string | null, collection: { id: string } | null, menu: { handle: string | null } | null };

export type EarlyAccess = { id: string, description: string | null, imageUrl: string | null, title: string | null, collection: { id: string } | null, menu: { handle: string | null } | null };

export type ExclusiveAccess = { id: string, description: string | null, imageUrl: string | null, title: string | null, collection: { id: string } | null, menu: { handle: string | null } | null };

export type ExclusiveContent = { assetUrl: string | null, description: string | null, id: string, thumbnailUrl: string | null, title: string | null };

export type FreeForm = { id: string, contentUrl: string | null, ctaText: string | null, imageUrls: Array<string> | null, subtitle: string | null, title: string | null };

export type Gift = { id: string, title: string | null, product: VoskProduct | null };

export type Icon = { body: string | null, fileKey: string | null, galleryUrls: Array<string> | null, id: string, title: string | null };

export type LoyaltyCard = { backgroundCardUrl: string | null, hexColor: string | null, id: string, secondaryHexColor: string | null, title: string | null };

export type LineItem = { imageUrl: string | null, unitLoyaltyPoints: number | null, quantity: number | null, refundedQuantity: number | null, size: string | null, title: string | null, vendor: string | null, handle: string | null, netAmount: Money | null, unitAmount: Money | null };

export type VoskOrder = { id: string, financialStatus: Types.FinancialStatusEnum | null, fulfillmentStatus: Types.FulfillmentStatusEnum | null, kind: Types.OrderKindEnum | null, orderNumber: string | null, orderedAt: string | null, receiptUrl: string | null, shippingStatus: Types.ShippingStatusEnum | null, shopifyId: string | null, totalLoyaltyPoints: number | null, trackingUrl: string | null, lineItems: Array<LineItem> | null, returns: Array<Return> | null, shippingAmount: Money | null, store: Store | null, taxAmount: Money | null, totalAmount: Money | null, totalCurrentAmount: Money | null };

export type Return = { closed: boolean | null, dropOffDeadlineAt: string | null, initiatedAt: string | null, refundMethod: Types.RefundMethodEnum | null, returnStatusUrl: string | null, rmaNumber: string | null, returnLineItems: Array<ReturnLineItem> | null, trackingInfo: TrackingInfo | null };

export type ReturnLineItem = { returnCause: string | null, sku: string | null, price: Money | null, product: VoskProduct | null };

export type TrackingInfo = { carrier: string | null, number: string | null, status: string | null, url: string | null };

export type VoskOrderReduced = { id: string, orderNumber: string | null, orderedAt: string | null, kind: Types.OrderKindEnum | null, receiptUrl: string | null, shopifyId: string | null, trackingUrl: string | null, lineItems: Array<LineItem> | null, store: { address: { lineOne: string | null } | null } | null, totalAmount: Money | null };

export type CustomerOffer = { id: string, createdAt: string | null, cta: string | null, description: string | null, expiresAt: string | null, imageUrl: string | null, regulations: Array<string> | null, purchaseable: boolean | null, status: Types.CustomerOfferStatusEnum | null, title: string | null, offer:
    | (
      { __typename: 'CleanOut' }
      & CleanOut
    )
    | (
      { __typename: 'EarlyAccess' }
      & EarlyAccess
    )
    | (
      { __typename: 'ExclusiveAccess' }
      & ExclusiveAccess
    )
    | (
      { __typename: 'ExclusiveContent' }
      & ExclusiveContent
    )
    | (
      { __typename: 'FreeForm' }
      & FreeForm
    )
    | (
      { __typename: 'Gift' }
      & Gift
    )
    | (
      { __typename: 'Icon' }
      & Icon
    )
    | (
      { __typename: 'LoyaltyCard' }
      & LoyaltyCard
    )
   | null };

export type UserActivity = { id: string, description: string | null, eventAt: string | null, eventType: Types.UserActivityEventTypeEnum | null, loyaltyPoints: number | null, mobileAppResourceId: string | null, primaryImageUrl: string | null, secondaryImageUrls: Array<string> | null, title: string | null, source:
    | { __typename: 'Achievement' }
    | (
      { __typename: 'CustomerOffer' }
      & CustomerOfferActivity
    )
    | { __typename: 'DrawingEntry' }
    | { __typename: 'LoyaltyPoint' }
    | { __typename: 'Moment' }
    | { __typename: 'Order' }
    | { __typename: 'Tier' }
   | null };

export type CustomerOfferActivity = { id: string };
