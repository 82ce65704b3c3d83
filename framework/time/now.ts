let read = (): number => Date.now();

/** Sets the clock by which pages and posts judge dates. Until then it is the device's, which may be wrong. */
export function setClock(clock: () => number): void {
  read = clock;
}

export const getNow = (): number => read();
