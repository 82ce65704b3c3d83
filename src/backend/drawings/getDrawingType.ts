import type { DateInput } from '@/core/dates/dateValue';
import { isBefore } from '@/core/dates/operations';
import { getServiceTime } from '@/core/dates/serviceTime';

/** Returns whether a drawing ends or has ended, for the label before its end date. */
export const getDrawingType = (endDate: DateInput): 'ends' | 'ended' =>
  isBefore(getServiceTime(), endDate) ? 'ends' : 'ended';
