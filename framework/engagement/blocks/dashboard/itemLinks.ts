import type { DashboardItem, ItemLabels } from './contents';
import type { Status } from './progress';

export type ItemLink = { label: string; link?: string; tag: 'dashboard-booking' | 'dashboard-details' };

/** Returns the links of a dashboard item: the first is rendered as a button, the second as a text beside it. */
export function getItemLinks(item: DashboardItem, labels: ItemLabels, status: Status): ItemLink[] {
  const { doneLink, exploreLabel, exploreLink, hidesDetails, kind, link } = item;
  if (status === 'open') return [{ label: labels.startLabel, link, tag: 'dashboard-booking' }];
  const details: ItemLink = { label: labels.detailsLabel, link: doneLink, tag: 'dashboard-details' };
  const links: ItemLink[] =
    exploreLink && exploreLabel
      ? [{ label: exploreLabel, link: exploreLink, tag: 'dashboard-booking' }, details]
      : [details];
  if (!hidesDetails) return links;
  return kind === 'event' ? links.slice(0, 1) : [];
}
