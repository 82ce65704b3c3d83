import type { MetaobjectRecord } from '@/commerce/storefront/transformMetaobjectsData';

export type TierRecord = MetaobjectRecord<
  | 'name'
  /** A number; none for a tier that points don't lead to. */
  | 'min_points'
  | 'hex_color'
  | 'secondary_hex_color'
  | 'logo_url'
  | 'background_card_url'
  /** JSON: the card of a special program's members, by the program's handle. */
  | 'background_card_urls'
  | 'rules_and_privileges'
  /** JSON: how the punch card looks. */
  | 'nibbet_card_config'
>;

export type SpecialProgramRecord = MetaobjectRecord<'name' | 'rules_and_privileges'>;
