import { logError } from '@/core/logging/console';
import { useModals } from '@/navigation/modals/StackModalProvider';
import { termsAndConditionsJS } from '@/screens/drawings/termsAndConditionsJS';
import { CorlaWebViewModal } from '@/screens/web/CorlaWebViewModal/CorlaWebViewModal';
import { FTUEDrawingModal } from './FTUEDrawingModal';

/** Returns the functions that open the guide to drawings and their terms, as modals. */
export function useDrawingGuide() {
  const { showModal } = useModals();
  const showTerms = () =>
    void showModal(CorlaWebViewModal, {
      injectedJS: termsAndConditionsJS,
      type: 'terms-and-conditions',
    }).catch(logError);
  const showContact = () => void showModal(CorlaWebViewModal, { type: 'contact' }).catch(logError);
  const showGuide = () =>
    showModal(FTUEDrawingModal, {
      handleCustomerServicePress: showContact,
      handleTACPress: showTerms,
    });
  return { showGuide, showTerms };
}
