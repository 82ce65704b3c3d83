import type { Post } from '../post';
import { say } from '../words';
import { publishedPage } from './blocks';

/** The post in which shoppers can buy without leaving the feed. */
export const shopWindow: readonly Post[] = [
  {
    id: 'shop-window',
    title: say('The shop window', 'ショーウィンドウ'),
    tags: ['discover', 'new'],
    content: publishedPage(say('shop-window', 'shop-window-ja')),
  },
];
