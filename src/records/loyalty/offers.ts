import { OFFER_TYPE } from '@/core/enums/loyalty';
import { createDocument } from './createDocument';
import { productFragment } from './products';

/** Offers that open a collection are all read alike. */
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

/** By the kind of offer, in the order of the kinds. */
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

/** An offer of one kind, as "<kind>CustomerOffer", or of whatever kind, as "CustomerOffer". */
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
