import deployment from '@deployment';

/** Returns the URL under which a browser reaches a public one. Local services replace some of these. */
export function toLocalServiceUrl(url: string): string {
  const [origin = ''] = /^https:\/\/[^/?#]+/.exec(url) ?? [];
  const local = deployment.browser.localUrls[origin];
  return local ? local + url.slice(origin.length) : url;
}
