import { checkIfOpen } from './checkIfOpen';
import { type Distance, DistanceUnit, type OpeningHours, type StoreAddress } from './StoreLocation';

/** Writes a store's address, distance and opening hours as texts. */

export const formatAddress = ({ address1 }: StoreAddress): string => address1;

/** "2.5 mi", or in full "2.5 miles". */
export function formatDistance({ unit, value }: Distance, distanceFormat?: string): string {
  const [short, full] = unit === DistanceUnit.Mile ? ['mi', 'mile'] : ['km', 'kilometer'];
  if (distanceFormat !== 'full') return `${value} ${short}`;
  return `${value} ${full}${value === 1 ? '' : 's'}`;
}

/** Writes the opening hours of the date's weekday. Returns "" when they are unknown. */
export function formatHours(
  hours: readonly OpeningHours[],
  date: Date = new Date(),
  hourFormat?: string,
): string {
  const today = hours.find(({ dayOfWeek }) => dayOfWeek === date.getDay());
  if (!today) return '';
  const { close, open } = today;
  if (hourFormat === '2') return `Open until ${close}`;
  if (hourFormat === '3') return `${checkIfOpen(date, open, close) ? 'Open' : 'Closed'} | Closes ${close}`;
  return `Open ${open} to ${close}`;
}
