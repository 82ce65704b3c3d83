import { getContentPath } from '@/navigation/linking/webPagePath';
import type { CustomerOffer } from '@/records/loyalty/records.generated';

/** Returns the path that an offer opens. Undefined if the offer's content is missing. */
export function getOfferPath({ id, offer }: CustomerOffer): string | undefined {
  switch (offer?.__typename) {
    case 'EarlyAccess':
      return offer.collection ? `/shop/pindex/${encodeURIComponent(offer.collection.id)}` : '/id/earlyAccess';
    case 'ExclusiveContent':
      return `/id/exclusiveContent/${id}`;
    case 'FreeForm':
      return offer.contentUrl ? getContentPath(offer.contentUrl, offer.title) : undefined;
    case 'Gift':
      return offer.product ? `/shop/PDP/${encodeURIComponent(offer.product.id)}` : undefined;
    case 'Icon':
      return `/id/myicons/${id}`;
    default:
      return '/id';
  }
}
