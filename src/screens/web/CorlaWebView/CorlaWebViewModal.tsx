import { ModalHeader } from '@/components/ui/ModalHeader';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import { CorlaWebViewComponent, type CorlaWebViewProps } from './CorlaWebViewComponent';

/** One of the retailer's web pages in a modal. Closing it rejects without a reason. */
export const CorlaWebViewModal = makeModal(
  ({ reject, resolve: _resolve, ...page }: ModalControls & CorlaWebViewProps) => (
    <>
      <ModalHeader onClose={() => reject()} />
      <CorlaWebViewComponent {...page} isInModal />
    </>
  ),
);

type LoyaltyInfoProps = ModalControls & {
  /** The screen that the shopper comes from. The page opens at its section about that screen. */
  source?: string;
};

/** The web page about the loyalty program, in a modal. */
export const LoyaltyInfoModal = makeModal(({ source, ...controls }: LoyaltyInfoProps) => (
  <CorlaWebViewModal
    {...controls}
    queries={source ? { info: source } : { 'corla-app': '1' }}
    type="loyalty-info"
  />
));
