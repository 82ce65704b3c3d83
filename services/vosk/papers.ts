import { escapeHtml, page } from '@services/core/page';
import { type Service, sendNothing, sendPage } from '@services/core/service';
import { stores } from '@services/storefront/store';
import { type Scope, serviceAt } from './scope';

const papers = {
  orders: ['Your order', 'Thank you. We are looking after it.'],
  receipts: ['Your receipt', 'Thank you for coming by.'],
  parcels: ['Your parcel', 'It is on its way.'],
  returns: ['Your return', 'We will tell you when it has arrived.'],
} as const;

type Paper = keyof typeof papers;

const HOST = 'papers';

/**
 * Returns the URL of a web page about an order. The order itself is on the shop's host, and the other pages are on a
 * separate one.
 */
export const documentUrl = (scope: Scope, paper: Paper, number: string): string =>
  `${serviceAt(scope, paper === 'orders' ? scope.shop.host : HOST)}/${paper}/${number}`;

const isPaper = (text: string): text is Paper => Object.hasOwn(papers, text);

/** Fakes the web pages about an order that the app opens. */
export const orderPapers: Service = {
  name: 'papers',
  hosts: [HOST, ...stores.map(({ host }) => host)],
  paths: Object.keys(papers).map((paper) => `/${paper}/`),
  handle({ url }, response) {
    const [, paper = '', number = ''] = url.pathname.split('/');
    if (!isPaper(paper)) return sendNothing(response, 404);
    const [title, text] = papers[paper];
    sendPage(response, page(title, `<h1>${title}</h1><p>${escapeHtml(number)}</p><p>${text}</p>`));
  },
};
