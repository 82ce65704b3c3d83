import { ModalHeader } from '@/components/ui/ModalHeader/ModalHeader';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { OfferContent } from './OfferContent';

type Props = {
  offer: CustomerOffer;
  /** Called when the member follows the offer; with the next, when it lies over other screens. */
  accept?: () => void;
  dismiss?: () => void;
};

/** An offer, also of a kind that the app doesn't know. */
export function OfferComponent({ accept, dismiss, offer }: Props) {
  return (
    <>
      {accept && dismiss && <ModalHeader onClose={dismiss} />}
      <OfferContent accept={accept} offer={offer} />
    </>
  );
}
