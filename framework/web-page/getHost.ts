/** Returns the host of a URL. For "blob:https://…", it is the host of the page that created the blob. */
export function getHost(pageUrl: string): string {
  const url = pageUrl.replace(/^blob:/, '');
  return URL.canParse(url) ? new URL(url).host : '';
}
