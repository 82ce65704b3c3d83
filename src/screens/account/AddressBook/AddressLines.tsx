import { Text } from '@/components/ui/Text/Text';
import { shopifyCountryNames } from '@/core/countries/provinces';
import { getCachedLocale } from '@/core/locale/getLocale';
import { getStateNamesFromCountryCode } from '@/core/locale/states';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';
import { getStateValue, normalizePostalCode } from '../addressForm/addressValues';

type Props = { address: CorlaAddress; showsSecondLine?: boolean };

/** Returns the state as it is written on a parcel: "CA" by its code, but "JP-13" by its name. */
function getStateOnParcel(address: CorlaAddress): string {
  const code = getStateValue(address);
  return code.includes('-') ? (getStateNamesFromCountryCode(address.countryCode)[code] ?? code) : code;
}

function listLines({ address, showsSecondLine = false }: Props): (string | undefined)[] {
  const { address1 = '', address2, city = '', countryCode = '', phone } = address;
  const { firstName = '', lastName = '' } = address;
  const postalCode = normalizePostalCode(address.postalCode ?? '', countryCode);
  const state = getStateOnParcel(address);
  // Japanese addresses go from the largest region to the person.
  if (countryCode === 'JP' && getCachedLocale()?.isJALanguage) {
    const secondLine = showsSecondLine ? address2 : undefined;
    return [
      postalCode && `〒${postalCode}`,
      state + city + address1,
      secondLine,
      `${lastName} ${firstName}`,
      phone,
    ];
  }
  return [
    `${firstName} ${lastName}`,
    [address1, showsSecondLine && address2].filter(Boolean).join(', '),
    `${city}${state && `, ${state}`} ${postalCode}`,
    shopifyCountryNames[countryCode] ?? countryCode,
    phone,
  ];
}

/** An address as it is written on a parcel. */
export function AddressLines(props: Props) {
  return listLines(props).map((line, index) =>
    line?.trim() ? (
      // biome-ignore lint/suspicious/noArrayIndexKey: the lines have no IDs, and keep their order.
      <Text key={index} type="base-xs">
        {line.trim()}
      </Text>
    ) : null,
  );
}
