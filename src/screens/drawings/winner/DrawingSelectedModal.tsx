import { useIsFocused } from '@react-navigation/native';
import { Modal } from '@/components/ui/Modal';
import { setStoreFlag } from '@/core/store/flags';
import { i18n, keys } from '@/i18n/i18n';
import { showRateApp } from '@/navigation/checkout/showRateApp';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { showTerms } from '@/screens/drawings/guide/showTerms';
import { useUnseenWin } from './useUnseenWin';
import { WinNotice } from './WinNotice';

/** Notifies a member once that they have won a drawing. */
export function DrawingSelectedModal() {
  const { open } = useNavigator();
  const isFocused = useIsFocused();
  const { close, markSeenAndClose, won: drawing } = useUnseenWin(isFocused);
  // While another screen is on top, such as the confirmation of an entry, the message waits.
  if (!isFocused || !drawing?.drawingEntry) return null;

  const dismiss = () => {
    setStoreFlag('hideGetYourWinNotification', true);
    void showRateApp('drawing');
    markSeenAndClose();
  };
  const openShop = () => {
    markSeenAndClose();
    open('/shop');
  };
  const closeAndShowTerms = () => {
    close();
    showTerms();
  };
  return (
    <Modal
      accessibilityLabel={i18n.string(keys.getYourWinNotification.youWon)}
      animationType="fade"
      onRequestClose={dismiss}
      transparent
      visible
    >
      <WinNotice
        drawing={drawing}
        entry={drawing.drawingEntry}
        onClose={dismiss}
        onOpenProduct={markSeenAndClose}
        onShop={openShop}
        onShowTerms={closeAndShowTerms}
      />
    </Modal>
  );
}
