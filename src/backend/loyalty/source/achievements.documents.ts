import { achievementFragment, pageInfoFragment } from '@/records/loyalty';
import { createDocument } from '@/records/loyalty/createDocument';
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
