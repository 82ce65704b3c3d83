import { ExplainedError } from '@/core/changes/ExplainedError';
import { i18n, keys } from '@/i18n/i18n';
import { isPlaceKnown } from './client/getCoordinates';

/**
 * The failure of a change that is made only in one place. If the back-end has refused it for the member's position, the
 * shopper reads the given text, or that of the device's settings when the position is missing.
 */
export async function explainPlace(error: unknown, elsewhere: string): Promise<unknown> {
  if (!String(error).includes('LOCATION_INVALID')) return error;
  return new ExplainedError(
    i18n.string((await isPlaceKnown()) ? elsewhere : keys.id.loyalty.qr.scanRejectLocation),
  );
}
