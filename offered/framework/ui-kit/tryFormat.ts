/** Returns the result of a formatter. If it throws, for example without a currency, the error is logged. */
export function tryFormat(format: () => string): string | undefined {
  try {
    return format();
  } catch (error) {
    console.error(error);
    return undefined;
  }
}
