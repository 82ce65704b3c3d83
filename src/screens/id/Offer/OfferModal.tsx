import { ModalHeader } from '@/components/ui/ModalHeader';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { OfferContent } from './OfferContent';

export const OfferModal = makeModal(({ offer, resolve }: ModalControls & { offer: CustomerOffer }) => (
  <>
    <ModalHeader onClose={() => resolve()} />
    <OfferContent accept={() => resolve()} offer={offer} />
  </>
));
