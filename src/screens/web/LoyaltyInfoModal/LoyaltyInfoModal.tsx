import { type ModalControls, makeModal } from '@/navigation/modals';
import { CorlaWebViewModal } from '@/screens/web/CorlaWebViewModal/CorlaWebViewModal';

type Props = ModalControls & {
  /** The screen that the shopper comes from: the page opens at what is said about it. */
  source?: string;
};

/** The page of the loyalty program, over everything else. */
export const LoyaltyInfoModal = makeModal(({ source, ...controls }: Props) => (
  <CorlaWebViewModal
    {...controls}
    queries={source ? { info: source } : { 'corla-app': '1' }}
    type="loyalty-info"
  />
));
