import { openUrl } from '@platform/device/openUrl';
import { logError } from '@/core/logging/console';

type Field = string | null;

type StoreAddress = {
  lineOne?: Field;
  lineTwo?: Field;
  city?: Field;
  stateCode?: Field;
  zip?: Field;
  phone?: Field;
};

/** Formats a store's address in up to three lines: the street, the city with state and postal code, the telephone. */
export function addressToString(address: StoreAddress | null | undefined): string {
  if (!address) return '';
  const { lineOne, city, stateCode, zip, phone } = address;
  // Places outside America may have no state.
  const region = [stateCode, zip].filter(Boolean).join(' ');
  const cityLine = [city, region].filter(Boolean).join(', ');
  return [lineOne, cityLine, phone].filter(Boolean).join('\n').trim();
}

/** Opens the device's map application at a store. */
export async function launchMap(latitude: number, longitude: number, address?: StoreAddress): Promise<void> {
  const name = address ? `${address.lineOne ?? ''} ${address.lineTwo ?? ''}` : '';
  // Map applications don't decode the label, so only characters that would end it are encoded.
  const label = name.replace(/[%#&()]/g, (character) => `%${character.charCodeAt(0).toString(16)}`);
  try {
    await openUrl(`geo:0,0?q=${latitude},${longitude}${label.trim() && `(${label})`}`);
  } catch (error) {
    logError('Error while opening store directions', error);
  }
}
