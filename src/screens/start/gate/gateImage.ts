let markSettled = () => {};

/** Waits until the gate's first image is there, or the shopper has gone on without it. */
export const gateImageSettled = new Promise<void>((resolve) => {
  markSettled = resolve;
});

export const settleGateImage = (): void => markSettled();
