import { OFFER_TYPE } from '@/core/enums/loyalty';
import { createDocument } from './createDocument';
import { productFragment } from './products';

/** Offers that give access to a collection have the same fields. */
const collectionOffer = (kind: OFFER_TYPE) => `fragment ${kind} on ${kind} {
  id
  collection { id }
  description
  imageUrl
  menu { handle }
  title
}`;

export const cleanOutFragment = collectionOffer(OFFER_TYPE.CleanOut);
export const earlyAccessFragment = collectionOffer(OFFER_TYPE.EarlyAccess);
export const exclusiveAccessFragment = collectionOffer(OFFER_TYPE.ExclusiveAccess);

export const exclusiveContentFragment = `fragment ExclusiveContent on ExclusiveContent {
  assetUrl
  description
  id
  thumbnailUrl
  title
}`;

export const freeFormFragment = `fragment FreeForm on FreeForm {
  id
  contentUrl
  ctaText
  imageUrls
  subtitle
  title
}`;

export const giftFragment = createDocument(
  `fragment Gift on Gift {
  id
  product { ...VoskProduct }
  title
}`,
  productFragment,
);

export const iconFragment = `fragment Icon on Icon {
  body
  fileKey
  galleryUrls
  id
  title
}`;

export const loyaltyCardFragment = `fragment LoyaltyCard on LoyaltyCard {
  backgroundCardUrl
  hexColor
  id
  secondaryHexColor
  title
}`;

/** The fragments by kind of offer, in the order of the enumeration. */
const kindFragments = {
  CleanOut: cleanOutFragment,
  EarlyAccess: earlyAccessFragment,
  ExclusiveAccess: exclusiveAccessFragment,
  ExclusiveContent: exclusiveContentFragment,
  FreeForm: freeFormFragment,
  Gift: giftFragment,
  Icon: iconFragment,
  LoyaltyCard: loyaltyCardFragment,
} satisfies Record<OFFER_TYPE, string>;

/** Builds the fragment "<kind>CustomerOffer" for offers of one kind, or "CustomerOffer" for all kinds. */
export function customerOfferFragment(offerType?: OFFER_TYPE): string {
  const kinds = offerType ? [offerType] : Object.values(OFFER_TYPE);
  return createDocument(
    `fragment ${offerType ?? ''}CustomerOffer on CustomerOffer {
  id
  createdAt
  cta
  description
  expiresAt
  imageUrl
  regulations
  offer {
    __typename
    ${kinds.map((kind) => `...${kind}`).join('\n    ')}
  }
  purchaseable
  status
  title
}`,
    ...kinds.map((kind) => kindFragments[kind]),
  );
}
