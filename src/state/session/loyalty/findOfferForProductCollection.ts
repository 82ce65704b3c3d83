/*
 * Searches three lists of offers in a fixed order and gives the first match together with its
 * kind.
 */
import { decodeId } from '@framework/storefront-api/ids';
import { OFFER_TYPE } from '@/core/enums/loyalty';

type Offer = { offer: { collection?: { id: string } | null } | null };
type Offers<T> = readonly T[] | null;

/**
 * The order is the precedence: a matching cleanOut offer wins even if earlyAccess has one too.
 */
const types = [
  ['cleanOut', OFFER_TYPE.CleanOut],
  ['earlyAccess', OFFER_TYPE.EarlyAccess],
  ['exclusiveAccess', OFFER_TYPE.ExclusiveAccess],
] as const;

/** The member's offer that opens the collection on show; of several the kind decides, then their order. */
export function findOfferForProductCollection<T extends Offer>(
  offers: { cleanOut?: Offers<T>; earlyAccess?: Offers<T>; exclusiveAccess?: Offers<T> },
  collectionId?: string,
  productIndexId?: string,
) {
  const opensCollection = ({ offer }: T): boolean => {
    const id = offer?.collection?.id;
    // An offer without a collection has no id; without the first test it would match a call that
    // gives no collectionId.
    return id !== undefined && (id === collectionId || decodeId(id) === productIndexId);
  };
  for (const [list, type] of types) {
    const offer = offers[list]?.find(opensCollection);
    if (offer) return { offer, type };
  }
  return { offer: undefined, type: undefined };
}
