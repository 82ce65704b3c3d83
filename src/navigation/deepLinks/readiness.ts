import { delay } from '@/core/utilities/timing';

let markReady = () => {};
const ready = new Promise<void>((resolve) => {
  markReady = resolve;
});

/** How long Home's first screens have to settle before a link may open another one. */
const SETTLING_MS = 2000;

export const markNavigationReady = (): void => markReady();

export async function waitForNavigationReady(): Promise<void> {
  await ready;
  await delay(SETTLING_MS);
}
