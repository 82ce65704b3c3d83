import { momentFragment, pageInfoFragment } from '@/records/loyalty';
import { createDocument } from '@/records/loyalty/createDocument';

export const momentQuery = createDocument(
  `query moment($id: ID!) {
  moment(id: $id) { ...Moment }
}`,
  momentFragment,
);

/** The moments, the nearest first. */
export const momentsQuery = createDocument(
  `query moments($first: Int, $after: String) {
  moments(first: $first, after: $after, near: false, sortKey: DISTANCE) {
    pageInfo { ...PageInfo }
    edges { cursor node { secondaryImageUrl ...Moment } }
  }
}`,
  momentFragment,
  pageInfoFragment,
);

export const momentRedemptionMutation = createDocument(
  `mutation momentRedemption($momentId: ID!) {
  momentRedemption(momentId: $momentId) { moment { ...Moment } }
}`,
  momentFragment,
);
