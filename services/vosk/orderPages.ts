import { escapeHtml, page } from '@services/core/page';
import { type Service, sendPage, sendStatus } from '@services/core/service';
import { stores } from '@services/storefront/store';
import { type RequestContext, serviceAt } from './context';

const pages = {
  orders: ['Your order', 'Thank you. We are looking after it.'],
  receipts: ['Your receipt', 'Thank you for coming by.'],
  parcels: ['Your parcel', 'It is on its way.'],
  returns: ['Your return', 'We will tell you when it has arrived.'],
} as const;

type PageType = keyof typeof pages;

const HOST = 'papers';

/**
 * Returns the URL of a web page about an order. Order pages are on the shop's host, the other pages on a separate one.
 */
export const orderPageUrl = (context: RequestContext, type: PageType, number: string): string =>
  `${serviceAt(context, type === 'orders' ? context.shop.host : HOST)}/${type}/${number}`;

const isPageType = (text: string): text is PageType => Object.hasOwn(pages, text);

/** Fakes the web pages about an order that the app opens. */
export const orderPages: Service = {
  name: 'papers',
  hosts: [HOST, ...stores.map(({ host }) => host)],
  paths: Object.keys(pages).map((type) => `/${type}/`),
  handle({ url }, response) {
    const [, type = '', number = ''] = url.pathname.split('/');
    if (!isPageType(type)) return sendStatus(response, 404);
    const [title, text] = pages[type];
    sendPage(response, page(title, `<h1>${title}</h1><p>${escapeHtml(number)}</p><p>${text}</p>`));
  },
};
