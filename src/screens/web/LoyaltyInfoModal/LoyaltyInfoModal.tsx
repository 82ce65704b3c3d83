import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import { CorlaWebViewModal } from '@/screens/web/CorlaWebViewModal/CorlaWebViewModal';

type Props = ModalControls & {
  /** The screen that the shopper comes from. The page opens at its section about that screen. */
  source?: string;
};

/** The web page about the loyalty program, in a modal. */
export const LoyaltyInfoModal = makeModal(({ source, ...controls }: Props) => (
  <CorlaWebViewModal
    {...controls}
    queries={source ? { info: source } : { 'corla-app': '1' }}
    type="loyalty-info"
  />
));
