import { isDialogOpen } from '@platform/layout/openDialog';

/**
 * Makes the Escape key close the screen's modal, like the browser's back button. The toolkit's own dialogs do this by
 * themselves.
 */
export function closeByEscape(): () => void {
  const press = ({ key }: KeyboardEvent) => {
    if (key === 'Escape' && !isDialogOpen()) history.back();
  };
  // Comes before the dialogs' own listeners, which close them.
  document.addEventListener('keyup', press, true);
  return () => document.removeEventListener('keyup', press, true);
}
