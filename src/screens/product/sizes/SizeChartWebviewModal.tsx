import { ModalHeader } from '@/components/ui/ModalHeader';
import { Sheet } from '@/components/ui/Sheet';
import { i18n, keys } from '@/i18n/i18n';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';

type Props = { url: string; visible: boolean; onClose: () => void };

/** The shop's size chart, as a bottom sheet. */
export const SizeChartWebviewModal = ({ url, visible, onClose }: Props) => (
  <Sheet
    closeLabel="Close the modal!"
    isOpen={visible}
    onClose={onClose}
    slidesIn
    style={{ height: 600 }}
    title={i18n.string(keys.pdp.sizeGuide)}
  >
    <ModalHeader onClose={onClose} />
    <AppWebView url={url} isInModal keepsAppLinksInPage showsLoading />
  </Sheet>
);
