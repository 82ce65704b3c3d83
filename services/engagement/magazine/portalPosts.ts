/*
 * Builds feed posts whose content is a published page, and one further post for the shop window.
 * `portal` derives two ids from a single name: `mybag` becomes the post `your-mybag` with the page
 * `mybag-portal`. Renaming an entry therefore changes both, and the page has to exist under the
 * new id. The shop window passes a bilingual id instead, so each language has its own page.
 */
import { type BilingualText, bilingual } from '../bilingual';
import type { Conditions, Post } from '../post';
import { publishedPage } from './blocks';

/* Posts that show parts of the app, such as the bag or the drawings. Each contains a published page, by its id. */

const portal = (name: string, title: BilingualText, only?: Conditions): Post => ({
  id: `your-${name}`,
  title,
  tags: ['discover'],
  only,
  content: publishedPage(`${name}-portal`),
});

/**
 * One object shared by all the posts that use it, so changing it in place would change the
 * condition of each of them.
 */
const membersOnly = { 'Login Status': ['Logged In'] };
/**
 * Collects its arguments into the list that the condition expects; `inRegion('CA')` gives `{
 * customerRegion: ['CA'] }`.
 */
const inRegion = (...regions: string[]) => ({ customerRegion: regions });

/**
 * Posts without a third argument have an undefined `only`. The brand carousels at the end are each
 * limited to one region.
 */
export const portalPosts: readonly Post[] = [
  portal('mybag', bilingual('In your bag', 'バッグの中')),
  portal('drawings', bilingual('Your drawings', '応募した抽選'), membersOnly),
  portal('earlyaccess', bilingual('Your early access', 'あなたの先行販売'), membersOnly),
  portal('recently-viewed-carousel', bilingual('Recently viewed', '最近見た商品')),
  portal('order-history', bilingual('Your orders', 'ご注文履歴'), membersOnly),
  portal('new-arrivals-carousel', bilingual('New in', '新着')),
  portal('achievements', bilingual('Your achievements', 'あなたの実績'), membersOnly),
  portal('wishlist', bilingual('Your favorites', 'お気に入り')),
  portal('moments', bilingual('Your moments', 'あなたのモーメント'), membersOnly),
  portal('nibbet-punch-card', bilingual('Your punch card', 'スタンプカード'), membersOnly),
  portal('brands', bilingual('Your brands', 'お気に入りブランド'), membersOnly),
  portal('featured-footwear-carousel', bilingual('Featured footwear', '注目の靴')),
  portal('calder-carousel', bilingual('Calder', 'Calder'), inRegion('CA')),
  portal('maison-verel-carousel', bilingual('Maison Verel', 'Maison Verel'), inRegion('EU')),
  portal('candor-carousel', bilingual('Candor', 'Candor'), inRegion('GB')),
  portal('solenne-carousel', bilingual('Solenne', 'Solenne'), inRegion('JP')),
  portal('tarn-carousel', bilingual('Tarn', 'Tarn'), inRegion('WW')),
];

/** The post in which shoppers can buy without leaving the feed. */
export const shopWindow: readonly Post[] = [
  {
    id: 'shop-window',
    title: bilingual('The shop window', 'ショーウィンドウ'),
    tags: ['discover', 'new'],
    content: publishedPage(bilingual('shop-window', 'shop-window-ja')),
  },
];
