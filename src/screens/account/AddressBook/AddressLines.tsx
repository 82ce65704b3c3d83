import { Text } from '@/components/ui/Text/Text';
import { getStateNamesFromCountryCode, shopifyCountryNames } from '@/core/locale/states';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';
import { getStateValue } from '../addressForm/addressValues';

type Props = { address: CorlaAddress; showsSecondLine?: boolean };

/** An address as it stands on a parcel. */
export function AddressLines({ address, showsSecondLine = false }: Props) {
  const { address1, address2, city, countryCode = '', firstName, lastName, phone, postalCode } = address;
  const code = getStateValue(address);
  // People write "CA" on a parcel, but not "JP-13".
  const state = code.includes('-') ? (getStateNamesFromCountryCode(countryCode)[code] ?? code) : code;
  const lines = [
    `${firstName ?? ''} ${lastName ?? ''}`,
    showsSecondLine && address2 ? `${address1}, ${address2}` : address1,
    `${city}${state && `, ${state}`} ${postalCode ?? ''}`,
    shopifyCountryNames[countryCode] ?? countryCode,
    phone,
  ];
  return lines.map((line, index) =>
    line?.trim() ? (
      // biome-ignore lint/suspicious/noArrayIndexKey: each line has its place.
      <Text key={index} type="base-xs">
        {line.trim()}
      </Text>
    ) : null,
  );
}
