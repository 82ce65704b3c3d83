import type { ACCESS_GROUP } from '@/core/enums/loyalty';

type Props = { changeTab: (group: ACCESS_GROUP) => void; tab: ACCESS_GROUP };

/** The early-access collections of the member. */
export function EarlyAccessLoyaltyComponent(_props: Props) {
  return null;
}
