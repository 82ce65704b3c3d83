import type { App } from './app';

/** Follows a link like one from a notification or another app. */
export const followLink = ({ page }: App, path: string) =>
  page.evaluate((detail) => void dispatchEvent(new CustomEvent('corla-link', { detail })), `corla://${path}`);
