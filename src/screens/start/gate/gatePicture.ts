let markSettled = () => {};

/** Waits until the gate's first picture is there, or the shopper has gone on without it. */
export const gatePictureSettled = new Promise<void>((resolve) => {
  markSettled = resolve;
});

export const settleGatePicture = (): void => markSettled();
