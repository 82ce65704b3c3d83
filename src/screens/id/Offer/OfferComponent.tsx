import { ModalHeader } from '@/components/ui/ModalHeader/ModalHeader';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { OfferContent } from './OfferContent';

type Props = {
  offer: CustomerOffer;
  /** Called when the member follows the offer. In a modal, `dismiss` is given, too. */
  accept?: () => void;
  dismiss?: () => void;
};

/** An offer, in a modal or on a screen. The offer may be of a kind that the app doesn't know. */
export function OfferComponent({ accept, dismiss, offer }: Props) {
  return (
    <>
      {accept && dismiss && <ModalHeader onClose={dismiss} />}
      <OfferContent accept={accept} offer={offer} />
    </>
  );
}
