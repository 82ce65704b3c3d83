/**
 * Makes the Escape key close the screen's modal, like the browser's back button. The toolkit's own dialogs do this by
 * themselves.
 */
export function closeByEscape(): () => void {
  const press = ({ key }: KeyboardEvent) => {
    if (key === 'Escape' && !document.querySelector('[aria-modal="true"]')) history.back();
  };
  document.addEventListener('keyup', press);
  return () => document.removeEventListener('keyup', press);
}
