import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { OfferComponent } from './OfferComponent';

export const OfferModal = makeModal(({ offer, resolve }: ModalControls & { offer: CustomerOffer }) => (
  <OfferComponent accept={() => resolve()} dismiss={() => resolve()} offer={offer} />
));
