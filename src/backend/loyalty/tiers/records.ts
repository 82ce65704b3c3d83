import type { MetaobjectRecord } from '@/commerce/storefront/readMetaobjects';

export type TierRecord = MetaobjectRecord<
  | 'name'
  /** A number as text; missing for a tier that is not reached by points. */
  | 'min_points'
  | 'hex_color'
  | 'secondary_hex_color'
  | 'logo_url'
  | 'background_card_url'
  /** JSON: card images for members of special programs, by the program's handle. */
  | 'background_card_urls'
  | 'rules_and_privileges'
  /** JSON: the colors and images of the punch card. */
  | 'nibbet_card_config'
>;

export type SpecialProgramRecord = MetaobjectRecord<'name' | 'rules_and_privileges'>;

/** The shop's handles of the tiers. Three of them are reached by points, the others are assigned. */
export const tierHandles = {
  linen: 'tier__linen',
  indigo: 'tier__indigo',
  ember: 'tier__ember',
  black: 'tier__black',
  employee: 'tier__employee',
} as const;
