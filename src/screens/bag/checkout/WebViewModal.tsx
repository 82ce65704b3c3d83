import { ModalHeader } from '@/components/ui/ModalHeader';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';

/** The page of a checkout in a modal. Closing it rejects without a reason. */
export const WebViewModal = makeModal(({ reject, uri }: ModalControls & { uri: string }) => (
  <>
    <ModalHeader onClose={() => reject()} />
    <AppWebView url={uri} isInModal keepsAppLinksInPage />
  </>
));
