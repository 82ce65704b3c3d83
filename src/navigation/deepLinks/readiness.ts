import { delay } from '@/core/utilities/timing';

let markReady = () => {};

/** Resolves when the first screen is rendered: a gate, Home or that of a link. */
export const navigationReady = new Promise<void>((resolve) => {
  markReady = resolve;
});

/** How long Home's first screens have to settle before a link may open another one. */
const SETTLING_MS = 2000;

export const markNavigationReady = (): void => markReady();

export async function waitForNavigationReady(): Promise<void> {
  await navigationReady;
  await delay(SETTLING_MS);
}
