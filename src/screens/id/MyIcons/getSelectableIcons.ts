import {
  type AppIcon,
  defaultIcon,
  type IconTranslation,
  translateIcon,
} from '@/screens/id/appIcons/appIcon';
import { toAppIcon } from '@/screens/id/appIcons/toAppIcon';
import { iconKeyToFileKey } from '@/theme/images/appIcons';

type IconOffer = Parameters<typeof toAppIcon>[0] & { createdAt: string | null };

/** Returns the app icons that the member can select, without those that this version of the app has no image for. */
export function getSelectableIcons(
  offers: readonly IconOffer[],
  translations: ReadonlyMap<string, IconTranslation>,
): AppIcon[] {
  const icons = offers.flatMap((offer) => toAppIcon(offer) ?? []);
  const supportedIcons = icons.filter(({ fileKey }) => iconKeyToFileKey(fileKey ?? undefined));
  const hasDefault = supportedIcons.some(({ fileKey }) => fileKey === defaultIcon.fileKey);
  return (hasDefault ? supportedIcons : [defaultIcon, ...supportedIcons]).map((icon) =>
    translateIcon(icon, translations),
  );
}

const getTime = ({ createdAt }: IconOffer): number => Date.parse(createdAt ?? '') || 0;

/** Returns the id of the newest offer. If several have the same date, the last one wins. */
export const getNewestOfferId = (offers: readonly IconOffer[]): string | undefined =>
  offers.reduce<IconOffer | undefined>(
    (newest, offer) => (newest && getTime(newest) > getTime(offer) ? newest : offer),
    undefined,
  )?.id;
