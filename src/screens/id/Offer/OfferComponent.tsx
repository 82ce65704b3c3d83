import { ModalHeader } from '@/components/ui/ModalHeader/ModalHeader';
import { OFFER_TYPE } from '@/core/enums/loyalty';
import { hasOwn } from '@/core/utilities/records';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { OfferContent } from './OfferContent';

type Props = {
  offer: CustomerOffer;
  /** Called when the member follows the offer; with the next, when it lies over other screens. */
  accept?: () => void;
  dismiss?: () => void;
};

/** An offer of a kind that the app knows. */
export function OfferComponent({ accept, dismiss, offer }: Props) {
  if (!offer.offer || !hasOwn(OFFER_TYPE, offer.offer.__typename)) return null;
  return (
    <>
      {accept && dismiss && <ModalHeader onClose={dismiss} />}
      <OfferContent accept={accept} offer={offer} />
    </>
  );
}
