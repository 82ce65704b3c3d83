/** Whether a dialog of the toolkit is open. One that is still fading away has no role any more. */
export const isDialogOpen = (): boolean =>
  document.querySelector('[aria-modal="true"][role="dialog"]') !== null;
