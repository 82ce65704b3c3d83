import type { ReviewRecord } from './ReviewRecord';

/** Without a time it is that day everywhere, not the moment at which the day begins in Greenwich. */
const DAY = /^\d{4}-\d\d-\d\d$/;

function writeDate(created: ReviewRecord['created']): string | undefined {
  if (!created) return undefined;
  const date = new Date(DAY.test(String(created)) ? `${created}T00:00` : created);
  return Number.isNaN(date.getTime()) ? undefined : date.toLocaleDateString();
}

/** "By June on 3/1/2026", without what is not known. */
export function describeAuthor({ created, user }: ReviewRecord): string {
  const date = writeDate(created);
  return `${user?.name ? `By ${user.name}` : ''}${date ? ` on ${date}` : ''}`;
}
