import type { LocalizedText } from './localizedText';

export type Page = { number: number; handle: string; title: LocalizedText };

/** The pages of the shop's web site to which menus lead. */
export const pages: readonly Page[] = [
  { number: 1, handle: 'locations', title: ['Stores', '店舗'] },
  { number: 2, handle: 'gift-cards', title: ['Gift Cards', 'ギフトカード'] },
  { number: 3, handle: 'faq', title: ['FAQ', 'よくあるご質問'] },
];
