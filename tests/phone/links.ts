import { Linking } from 'react-native';

/** The last link that has opened the app. Android keeps it while the app runs. */
let latest: { link: string; isTaken: boolean } | undefined;

const listeners = new Set<(event: { url: string }) => void>();

jest.mocked(Linking.getInitialURL).mockImplementation(async () => latest?.link ?? null);
jest.mocked(Linking.addEventListener).mockImplementation((_event, listener) => {
  listeners.add(listener);
  return { remove: () => listeners.delete(listener) } as never;
});

export const LaunchLink = {
  async take() {
    const isNew = latest?.isTaken === false;
    if (latest) latest.isTaken = true;
    return isNew;
  },
};

/** The links that a web page has opened in other apps. */
export const externalLinks: string[] = [];

export const OutsideLink = {
  /** Returns a link of this app. */
  async open(link: string) {
    const [, own] = /^intent:(.*)#Intent;scheme=corla;/.exec(link) ?? [];
    if (own) return `corla:${own}`;
    externalLinks.push(link);
    return null;
  },
};

/** Launches the app with a link, before there are listeners. */
export function launchWithLink(link: string): void {
  latest = { link, isTaken: false };
}

/** Opens a link in the running app. */
export function openLink(link: string): void {
  latest = { link, isTaken: false };
  for (const listener of listeners) listener({ url: link });
}
