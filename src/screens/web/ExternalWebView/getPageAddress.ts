import { isPathValue } from '@/navigation/linking/queryData';

/** The screen's own parameters. All others of its link are added to the address of the web page. */
const OWN = new Set([
  'uri',
  'title',
  'injectedJavaScriptBeforeContentLoaded',
  'injectedJS',
  'drawingCheckout',
  'drawingId',
]);

/** The address of the web page to open, with the parameters that the link holds for it. */
export function getPageAddress(uri: string, params: object): string {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(params)) {
    if (!OWN.has(name) && isPathValue(value)) query.set(name, String(value));
  }
  const text = query.toString();
  return text ? `${uri}${uri.includes('?') ? '&' : '?'}${text}` : uri;
}
