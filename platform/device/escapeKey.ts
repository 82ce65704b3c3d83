import { isDialogOpen } from '@platform/layout/isDialogOpen';

/**
 * Makes the Escape key close the screen's modal, like the browser's back button. The dialogs of react-native-web do
 * this by themselves.
 */
export function closeOnEscape(): () => void {
  const handleKeyUp = ({ key }: KeyboardEvent) => {
    if (key === 'Escape' && !isDialogOpen()) history.back();
  };
  // In the capture phase, before the dialogs' own listeners close them.
  document.addEventListener('keyup', handleKeyUp, true);
  return () => document.removeEventListener('keyup', handleKeyUp, true);
}
