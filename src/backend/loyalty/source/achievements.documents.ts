import { achievementFragment, pageInfoFragment } from '@/records/loyalty';
import { createDocument } from '@/records/loyalty/createDocument';

export const achievementQuery = createDocument(
  `query achievement($achievementId: ID!) {
  achievement(id: $achievementId) { ...Achievement }
}`,
  achievementFragment,
);

export const achievementsQuery = createDocument(
  `query achievements($first: Int, $after: String) {
  achievements(first: $first, after: $after, sortKey: MANUAL) {
    pageInfo { ...PageInfo }
    edges { cursor node { ...Achievement } }
  }
}`,
  achievementFragment,
  pageInfoFragment,
);
