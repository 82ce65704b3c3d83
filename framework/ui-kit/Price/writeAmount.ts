/** Returns the result of a formatter. If it throws, for example without a currency, the error is logged. */
export function writeAmount(write: () => string): string | undefined {
  try {
    return write();
  } catch (error) {
    console.error(error);
    return undefined;
  }
}
