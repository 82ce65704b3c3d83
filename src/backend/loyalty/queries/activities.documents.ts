import { type ActivityFilter, activityFragment, getActivityFragmentName } from '@/records/loyalty/activities';
import { pageInfoFragment } from '@/records/loyalty/commonFragments';
import { createDocument } from '@/records/loyalty/createDocument';
import type { Documents } from './activities.generated';

/** Builds the query for the points history, newest first. The fields of its entries depend on the requested types. */
export const createActivitiesQuery = (
  activityType?: readonly ActivityFilter[],
): Documents['activitiesQuery'] =>
  createDocument(
    `query activities($itemsPerPage: Int!, $endCursor: String, $activityType: [UserActivityTypeEnum!]) {
  activities(
    first: $itemsPerPage
    after: $endCursor
    activityType: $activityType
    reverse: true
    sortKey: EVENT_AT
  ) {
    pageInfo { ...PageInfo }
    edges { cursor node { ...${getActivityFragmentName(activityType)} } }
  }
}`,
    activityFragment(activityType),
    pageInfoFragment,
  );

export const activitiesQuery = createActivitiesQuery();
