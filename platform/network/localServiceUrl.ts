import deployment from '@deployment';

/** Returns the local URL that replaces a public one in the browser, or the same URL if none does. */
export function toLocalServiceUrl(url: string): string {
  const [origin = ''] = /^https:\/\/[^/?#]+/.exec(url) ?? [];
  const local = deployment.browser.localUrls[origin];
  return local ? local + url.slice(origin.length) : url;
}
