let markSettled = () => {};

/** Resolves when the gate's first image has loaded, or when the shopper has left the gate. */
export const gateImageSettled = new Promise<void>((resolve) => {
  markSettled = resolve;
});

export const stopWaitingForGateImage = (): void => markSettled();
