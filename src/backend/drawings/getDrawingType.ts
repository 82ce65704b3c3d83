import type { DateInput } from '@/core/dates/dateValue';
import { isBefore } from '@/core/dates/operations';
import { getServiceTime } from '@/core/dates/serviceTime';

/** Returns the label before a drawing's end date. */
export const getDrawingType = (endDate: DateInput): 'ends' | 'ended' =>
  isBefore(getServiceTime(), endDate) ? 'ends' : 'ended';
