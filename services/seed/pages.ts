import type { LocalizedText } from './localizedText';

export type Page = { number: number; handle: string; title: LocalizedText; body: LocalizedText };

/** The pages of the shop's web site to which menus lead. */
export const pages: readonly Page[] = [
  {
    number: 1,
    handle: 'locations',
    title: ['Stores', '店舗'],
    body: ['Find a store near you.', 'お近くの店舗をお探しください。'],
  },
  {
    number: 2,
    handle: 'gift-cards',
    title: ['Gift Cards', 'ギフトカード'],
    body: ['Always the right size.', 'いつでもぴったりのサイズ。'],
  },
  {
    number: 3,
    handle: 'faq',
    title: ['FAQ', 'よくあるご質問'],
    body: ['Answers to what we are asked most.', 'よくいただくご質問にお答えします。'],
  },
];
