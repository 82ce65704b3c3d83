import { delay } from '@/core/utilities/timing';

let markReady = () => {};
const ready = new Promise<void>((resolve) => {
  markReady = resolve;
});

/** Home's first screens get this long to settle before a link moves them. */
const SETTLING_MS = 2000;

export const markNavigationReady = (): void => markReady();

export async function waitForNavigationReady(): Promise<void> {
  await ready;
  await delay(SETTLING_MS);
}
