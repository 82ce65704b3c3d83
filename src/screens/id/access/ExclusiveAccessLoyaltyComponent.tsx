import type { ACCESS_GROUP } from '@/core/enums/loyalty';

type Props = { changeTab: (group: ACCESS_GROUP) => void; tab: ACCESS_GROUP };

/** The exclusive-access collections of the member. */
export function ExclusiveAccessLoyaltyComponent(_props: Props) {
  return null;
}
