import type { MetaobjectRecord } from '@/commerce/storefront/transformMetaobjectsData';
import { isStringArray } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import type { Icon } from '@/records/loyalty/records.generated';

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
