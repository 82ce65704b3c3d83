import { ExplainedError } from '@/core/changes/ExplainedError';
import { i18n, keys } from '@/i18n/i18n';
import { canGetLocation } from './client/getCoordinates';

/**
 * Explains the failure of a change that is possible only in one location. If the back-end has refused it for the
 * member's location, the message is `wrongLocationKey`, or one about the device's settings if the location is missing.
 */
export async function explainLocationError(error: unknown, wrongLocationKey: string): Promise<unknown> {
  if (!String(error).includes('LOCATION_INVALID')) return error;
  return new ExplainedError(
    i18n.string((await canGetLocation()) ? wrongLocationKey : keys.id.loyalty.qr.scanRejectLocation),
  );
}
