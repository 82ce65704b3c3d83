import { delay } from '@/core/utilities/timing';

let markReady = () => {};

/** Resolves when the first screen is rendered: a gate, Home or a link's screen. */
export const navigationReady = new Promise<void>((resolve) => {
  markReady = resolve;
});

/** The delay before a link may open a screen over Home's first ones. */
const SETTLE_MS = 2000;

export const markNavigationReady = (): void => markReady();

export async function waitForNavigationReady(): Promise<void> {
  await navigationReady;
  await delay(SETTLE_MS);
}
