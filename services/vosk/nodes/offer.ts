import { findCollection } from '@services/seed/collections';
import { cards } from '@services/seed/data/loyalty.data';
import { cardImage, getUrl } from '@services/seed/images';
import { localize } from '@services/seed/localizedText';
import { getId } from '@services/storefront/store';
import { imageAt, type RequestContext } from '../context';
import { type OfferRow, offerRows } from '../data/offers.data';
import { dateFromToday } from '../days';
import { findReferencedProduct, type Member } from '../members';
import { encode, productNode } from './product';

const canBuy = ({ tags }: Member['customer'], tag: string) =>
  tags.includes(tag) && !tags.includes(`${tag}__purchased`);

const ACCESS = ['CleanOut', 'EarlyAccess', 'ExclusiveAccess'] as const;

/** The offers that a test adds. They are older than all others, and so come first. */
const addedOffers = ({ session }: RequestContext): OfferRow[] =>
  ACCESS.flatMap((kind, group) =>
    Array.from({ length: session.values.extraOfferCount ?? 0 }, (_, index) => ({
      kind,
      id: `3${group}${index}`,
      title: [`Offer ${index + 1}`, `オファー${index + 1}`],
      collection: 'books',
      picture: 'collections/books/1',
      isPurchaseable: true,
      created: -900,
      expires: 9,
    })),
  );

/** Returns the offers for the member's tier, for products that they may buy, and for scanned codes. */
export const getOffers = (context: RequestContext): OfferRow[] => [
  ...addedOffers(context),
  ...offerRows.filter(
    ({ code, tag, tiers }) =>
      (!tiers || tiers.includes(context.member.customer.tier)) &&
      (!tag || canBuy(context.member.customer, tag)) &&
      (!code || context.member.redeemed.has(code)),
  ),
];

export function getStatus({ member }: RequestContext, { code, expires, status }: OfferRow) {
  if (code && member.redeemed.has(code)) return 'CLAIMED';
  return status ?? (expires !== undefined && expires < 0 ? 'EXPIRED' : 'UNCLAIMED');
}

const urlOfAsset = (asset: string | undefined) =>
  asset && !asset.startsWith('https:') ? imageAt(asset) : asset;

function getContent(context: RequestContext, row: OfferRow): object {
  const { shop } = context;
  const common = {
    __typename: row.kind,
    id: `9${row.id}`,
    title: localize(context, row.title),
    description: row.description && localize(context, row.description),
    imageUrl: row.picture && imageAt(row.picture),
  };
  switch (row.kind) {
    case 'ExclusiveContent':
      return { ...common, assetUrl: urlOfAsset(row.asset), thumbnailUrl: common.imageUrl };
    case 'FreeForm':
      return {
        ...common,
        contentUrl: row.to,
        ctaText: row.cta && localize(context, row.cta),
        imageUrls: [common.imageUrl],
        subtitle: localize(context, row.subtitle),
      };
    case 'Gift': {
      const product = findReferencedProduct(row.product);
      return { ...common, product: product && productNode(context, shop, product) };
    }
    case 'Icon':
      return {
        ...common,
        body: localize(context, row.body),
        fileKey: row.key,
        galleryUrls: row.gallery?.map(imageAt) ?? [],
      };
    case 'LoyaltyCard': {
      const card = cards.find(({ handle }) => handle === row.card);
      return {
        ...common,
        backgroundCardUrl: getUrl(cardImage(row.card)),
        hexColor: card?.main,
        secondaryHexColor: card?.second,
      };
    }
    case 'Workshop':
      return common;
    default: {
      const collection = findCollection(row.collection);
      return {
        ...common,
        collection: collection && { id: encode(getId(shop, 'Collection', collection.number)) },
        menu: row.menu ? { handle: row.menu } : null,
      };
    }
  }
}

export const offerNode = (context: RequestContext, row: OfferRow) => ({
  id: row.id,
  createdAt: dateFromToday(row.created),
  cta: row.cta && localize(context, row.cta),
  description: row.description && localize(context, row.description),
  expiresAt: row.expires === undefined ? null : dateFromToday(row.expires),
  imageUrl: row.picture && imageAt(row.picture),
  offer: getContent(context, row),
  purchaseable: row.isPurchaseable ?? false,
  regulations: row.regulations?.map((regulation) => localize(context, regulation)) ?? [],
  status: getStatus(context, row),
  title: localize(context, row.title),
});
