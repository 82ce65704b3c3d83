import { pageInfoFragment } from '@/records/loyalty/commonFragments';
import { createDocument } from '@/records/loyalty/createDocument';
import { achievementFragment } from '@/records/loyalty/moments';
import type { Documents } from './achievements.generated';

export const achievementQuery: Documents['achievementQuery'] = createDocument(
  `query achievement($achievementId: ID!) {
  achievement(id: $achievementId) { ...Achievement }
}`,
  achievementFragment,
);

export const achievementsQuery: Documents['achievementsQuery'] = createDocument(
  `query achievements($first: Int, $after: String) {
  achievements(first: $first, after: $after, sortKey: MANUAL) {
    pageInfo { ...PageInfo }
    edges { cursor node { ...Achievement } }
  }
}`,
  achievementFragment,
  pageInfoFragment,
);
