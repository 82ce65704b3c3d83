import { bilingual } from '../bilingual';
import type { Post } from '../post';
import { covers } from './covers';
import { fabrics } from './fabrics';
import { lookbook } from './lookbook';
import { memberPosts } from './memberPosts';
import { orderPosts } from './orderPosts';
import { portalPosts, shopWindow } from './portalPosts';
import { shopFloor } from './shopFloor';
import { storePosts } from './storePosts';
import { today } from './today';

/** Mixes posts of several themes, so that neighbors have different themes. */
const interleave = (...themes: readonly (readonly Post[])[]): Post[] =>
  Array.from({ length: Math.max(...themes.map(({ length }) => length)) }, (_, index) =>
    themes.flatMap((theme) => theme[index] ?? []),
  ).flat();

/** All posts in their editors' order, by the type of feed: 1 is a list of cards, 2 a feed of full-screen posts. */
export const postsByFeedType: Readonly<Record<number, readonly Post[]>> = {
  1: [
    ...interleave(portalPosts, today),
    ...shopWindow,
    ...interleave(lookbook, storePosts, fabrics, shopFloor, memberPosts),
    ...orderPosts,
  ],
  2: covers,
};

const toTag = (id: string, title = bilingual('', ''), order = 0) => ({ id, slug: id, title, order });

/** The tags of posts. Tags with an order are subjects, which shoppers see. The others define where a post appears. */
export const tags = [
  toTag('visible'),
  toTag('discover'),
  toTag('in-store'),
  ...['harbor-street', 'canal-yard', 'lantern-lane'].map((store) => toTag(`in-store_${store}`)),
  toTag('order-details'),
  toTag('order-details_no-recently-viewed'),
  toTag('favorites'),
  toTag('rules'),
  toTag('new', bilingual('New', '新着'), 1),
  toTag('stories', bilingual('Stories', 'ストーリー'), 2),
  toTag('looks', bilingual('Looks', 'ルック'), 3),
  toTag('events', bilingual('Events', 'イベント'), 4),
  toTag('care', bilingual('Care', 'お手入れ'), 5),
];
