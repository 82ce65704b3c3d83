import { ModalHeader } from '@/components/ui/ModalHeader';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import {
  CorlaWebViewComponent,
  type CorlaWebViewProps,
} from '@/screens/web/CorlaWebView/CorlaWebViewComponent';

/** One of the retailer's web pages in a modal. Closing it rejects without a reason. */
export const CorlaWebViewModal = makeModal(
  ({ reject, resolve: _resolve, ...page }: ModalControls & CorlaWebViewProps) => (
    <>
      <ModalHeader onClose={() => reject()} />
      <CorlaWebViewComponent {...page} isInModal />
    </>
  ),
);
