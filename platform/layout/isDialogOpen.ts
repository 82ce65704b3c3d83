/** Returns whether a modal is open. One that is still fading out no longer has the role. */
export const isDialogOpen = (): boolean =>
  document.querySelector('[aria-modal="true"][role="dialog"]') !== null;
