import type { MetaobjectRecord } from '@/commerce/storefront/readMetaobjects';
import { isStringArray } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import type { CustomerOffer, Icon } from '@/records/loyalty/records.generated';
import { getAppIconName } from '@/theme/images/appIcons';

/** An icon that members can give the app, with its story. */
export type AppIcon = Pick<Icon, 'body' | 'fileKey' | 'galleryUrls' | 'title'> & {
  /** The id of the member's offer with the icon. The selected icon is stored by this id. */
  id: string;
};

export type IconTranslation = MetaobjectRecord<'body' | 'file_key' | 'gallery_urls' | 'title'>;

/** The default icon, which the app is installed with. */
export const defaultIcon: AppIcon = {
  id: '0',
  body: 'Two words had to fit on the first shoebox, and there was ink for one. The box logo has stood on every box, bag and door since, and has been redrawn only once: somebody had leaned on the ruler.',
  fileKey: 'corla__original',
  galleryUrls: null,
  title: 'The Corla Box Logo',
};

export function translateIcon(icon: AppIcon, translations: ReadonlyMap<string, IconTranslation>): AppIcon {
  const translation = icon.fileKey ? translations.get(icon.fileKey) : undefined;
  const gallery = parseJSON(translation?.gallery_urls, isStringArray);
  return {
    ...icon,
    body: translation?.body || icon.body,
    galleryUrls: gallery?.length ? gallery : icon.galleryUrls,
    title: translation?.title || icon.title,
  };
}

type IconOffer = Pick<CustomerOffer, 'createdAt' | 'id'> & {
  offer: { __typename: string } | ({ __typename: 'Icon' } & Icon) | null;
};

/** Returns the icon of one of the member's offers. */
export function toAppIcon({ id, offer }: Pick<IconOffer, 'id' | 'offer'>): AppIcon | undefined {
  return offer?.__typename === 'Icon' && 'fileKey' in offer ? { ...offer, id } : undefined;
}

/** Returns the app icons that the member can select, without those that this version of the app has no image for. */
export function getSelectableIcons(
  offers: readonly IconOffer[],
  translations: ReadonlyMap<string, IconTranslation>,
): AppIcon[] {
  const icons = offers.flatMap((offer) => toAppIcon(offer) ?? []);
  const supportedIcons = icons.filter(({ fileKey }) => getAppIconName(fileKey ?? undefined));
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
