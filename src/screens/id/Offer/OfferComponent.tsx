import { ModalHeader } from '@/components/ui/ModalHeader/ModalHeader';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { OfferContent } from './OfferContent';

type Props = {
  offer: CustomerOffer;
  /** Called after the member has pressed the offer's button. Modals also pass `dismiss`. */
  accept?: () => void;
  dismiss?: () => void;
};

/** An offer, in a modal or on a screen. Its type may be unknown to this version of the app. */
export function OfferComponent({ accept, dismiss, offer }: Props) {
  return (
    <>
      {accept && dismiss && <ModalHeader onClose={dismiss} />}
      <OfferContent accept={accept} offer={offer} />
    </>
  );
}
