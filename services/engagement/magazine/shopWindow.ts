import { bilingual } from '../bilingual';
import type { Post } from '../post';
import { publishedPage } from './blocks';

/** The post in which shoppers can buy without leaving the feed. */
export const shopWindow: readonly Post[] = [
  {
    id: 'shop-window',
    title: bilingual('The shop window', 'ショーウィンドウ'),
    tags: ['discover', 'new'],
    content: publishedPage(bilingual('shop-window', 'shop-window-ja')),
  },
];
