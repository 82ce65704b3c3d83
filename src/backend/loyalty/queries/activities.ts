import type { ActivityFilter } from '@/records/loyalty/activities';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { queryVoskList } from '../queryVosk';
import { createActivitiesQuery } from './activities.documents';

type Options = { activityType?: readonly ActivityFilter[]; pageSize?: number };

/**
 * The points history, newest first, optionally with some types of entries only. An entry's `mobileAppResourceId` is the
 * id of the moment, order or other record that it belongs to.
 */
export const activitiesQuery = definePagedQuery(({ activityType, pageSize = 10 }: Options = {}) => ({
  key: ['vosk', 'activities', ...(activityType?.length ? [activityType] : [])],
  fetch: (endCursor?: string) =>
    queryVoskList(
      createActivitiesQuery(activityType),
      { itemsPerPage: pageSize, endCursor, activityType },
      ({ activities }) => activities,
    ),
  getNext: getNextCursor,
  pageSize,
}));
