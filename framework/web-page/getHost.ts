/** Returns the host of a page, or of the page that created it ("blob:https://…"). */
export function getHost(page: string): string {
  const url = page.replace(/^blob:/, '');
  return URL.canParse(url) ? new URL(url).host : '';
}
