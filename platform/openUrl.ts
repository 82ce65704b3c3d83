import { record } from './recorded';

/** Opens an address outside the app: a web page, "mailto:", "tel:" or "geo:". */
export async function openUrl(address: string): Promise<void> {
  record('openUrl', 'openUrl', address);
  window.open(address, '_blank', 'noopener');
}

/** A page opens the web's own kinds of address only. */
export const canOpenUrl = async (address: string): Promise<boolean> =>
  /^(?:https?|mailto|tel):/.test(address);
