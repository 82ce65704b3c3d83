import { pageInfoFragment } from '@/records/loyalty/commonFragments';
import { createDocument } from '@/records/loyalty/createDocument';
import { momentFragment } from '@/records/loyalty/moments';
import type { Documents } from './moments.generated';

export const momentQuery: Documents['momentQuery'] = createDocument(
  `query moment($id: ID!) {
  moment(id: $id) { ...Moment }
}`,
  momentFragment,
);

/** The moments, the nearest first. */
export const momentsQuery: Documents['momentsQuery'] = createDocument(
  `query moments($first: Int, $after: String) {
  moments(first: $first, after: $after, near: false, sortKey: DISTANCE) {
    pageInfo { ...PageInfo }
    edges { cursor node { secondaryImageUrl ...Moment } }
  }
}`,
  momentFragment,
  pageInfoFragment,
);

export const momentRedemptionMutation: Documents['momentRedemptionMutation'] = createDocument(
  `mutation momentRedemption($momentId: ID!) {
  momentRedemption(momentId: $momentId) { moment { ...Moment } }
}`,
  momentFragment,
);
