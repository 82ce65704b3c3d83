/** The host of a page, or of the one that has written it ("blob:https://…"). */
export function getHost(page: string): string {
  const address = page.replace(/^blob:/, '');
  return URL.canParse(address) ? new URL(address).host : '';
}
