import type { WebViewProps } from '@platform/media/webView.types';
import { ModalHeader } from '@/components/ui/ModalHeader/ModalHeader';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';

type Props = ModalControls & Omit<WebViewProps, 'address' | 'canPullToRefresh' | 'ref'> & { uri: string };

/** A web page as a modal. Closing it rejects, without a reason. */
export const WebViewModal = makeModal(({ reject, resolve: _resolve, uri, ...page }: Props) => (
  <>
    <ModalHeader onClose={() => reject()} />
    <AppWebView {...page} address={uri} isInModal />
  </>
));
