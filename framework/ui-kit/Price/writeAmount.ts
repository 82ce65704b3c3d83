/** An amount that cannot be written is reported, and left out. */
export function writeAmount(write: () => string): string | undefined {
  try {
    return write();
  } catch (error) {
    console.error(error);
    return undefined;
  }
}
