import type { ReviewRecord } from './ReviewRecord';

/** A date without a time is a local date. JavaScript would parse it as midnight UTC. */
const DATE_ONLY = /^\d{4}-\d\d-\d\d$/;

function formatDate(created: ReviewRecord['created']): string | undefined {
  if (!created) return undefined;
  const date = new Date(DATE_ONLY.test(String(created)) ? `${created}T00:00` : created);
  return Number.isNaN(date.getTime()) ? undefined : date.toLocaleDateString();
}

/** Formats a review's author and date: "By June on 3/1/2026". Missing parts are omitted. */
export function describeAuthor({ created, user }: ReviewRecord): string {
  const date = formatDate(created);
  return `${user?.name ? `By ${user.name}` : ''}${date ? ` on ${date}` : ''}`;
}
