/** What lies over a screen closes by Escape as by the browser's back button. Dialogs of the toolkit do so by themselves. */
export function closeByEscape(): () => void {
  const press = ({ key }: KeyboardEvent) => {
    if (key === 'Escape' && !document.querySelector('[aria-modal="true"]')) history.back();
  };
  document.addEventListener('keyup', press);
  return () => document.removeEventListener('keyup', press);
}
