/*
 * Makes a series of similar posts from a name, a title and an optional audience. `portal` derives
 * two ids from the name, so `mybag` gives the post `your-mybag` and the page `mybag-portal`;
 * renaming one therefore changes both. Without a third argument, `only` is undefined and the post
 * has no condition.
 */
import type { Conditions, Post } from '../post';
import { say, type Words } from '../words';
import { publishedPage } from './blocks';

/* Posts that show parts of the app, such as the shopper's bag or goals. Each contains a published page, by its id. */

const portal = (name: string, title: Words, only?: Conditions): Post => ({
  id: `your-${name}`,
  title,
  tags: ['discover'],
  only,
  content: publishedPage(`${name}-portal`),
});

const members = { 'Login Status': ['Logged In'] };
/**
 * One matching region is enough, so `inRegion('CA', 'GB')` would admit shoppers of either.
 */
const inRegion = (...regions: string[]) => ({ customerRegion: regions });

/**
 * `WW` is compared as plain text like the other regions, so it does not match a shopper whose
 * region is `JP`.
 */
export const yours: readonly Post[] = [
  portal('mybag', say('In your bag', 'バッグの中')),
  portal('drawings', say('Your drawings', '応募した抽選'), members),
  portal('earlyaccess', say('Your early access', 'あなたの先行販売'), members),
  portal('recently-viewed-carousel', say('Recently viewed', '最近見た商品')),
  portal('order-history', say('Your orders', 'ご注文履歴'), members),
  portal('new-arrivals-carousel', say('New in', '新着')),
  portal('achievements', say('Your achievements', 'あなたの実績'), members),
  portal('wishlist', say('Your favorites', 'お気に入り')),
  portal('moments', say('Your moments', 'あなたのモーメント'), members),
  portal('nibbet-punch-card', say('Your punch card', 'スタンプカード'), members),
  portal('brands', say('Your brands', 'お気に入りブランド'), members),
  portal('featured-footwear-carousel', say('Featured footwear', '注目の靴')),
  portal('calder-carousel', say('Calder', 'Calder'), inRegion('CA')),
  portal('maison-verel-carousel', say('Maison Verel', 'Maison Verel'), inRegion('EU')),
  portal('candor-carousel', say('Candor', 'Candor'), inRegion('GB')),
  portal('solenne-carousel', say('Solenne', 'Solenne'), inRegion('JP')),
  portal('tarn-carousel', say('Tarn', 'Tarn'), inRegion('WW')),
];
