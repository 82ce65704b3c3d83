import deployment from '@deployment';

/** The URL under which a browser reaches a public one. Local services stand in for some of these. */
export function toReachableUrl(url: string): string {
  const [origin = ''] = /^https:\/\/[^/?#]+/.exec(url) ?? [];
  const local = deployment.browser.servedLocally[origin];
  return local ? local + url.slice(origin.length) : url;
}
