import { isPathValue } from '@/navigation/linking/queryData';

/** What the screen keeps to itself. Everything else that its link carries is meant for the page. */
const OWN = new Set([
  'uri',
  'title',
  'injectedJavaScriptBeforeContentLoaded',
  'injectedJS',
  'drawingCheckout',
  'drawingId',
]);

export function getPageAddress(uri: string, params: object): string {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(params)) {
    if (!OWN.has(name) && isPathValue(value)) query.set(name, String(value));
  }
  const text = query.toString();
  return text ? `${uri}${uri.includes('?') ? '&' : '?'}${text}` : uri;
}
