import { content } from '@framework/env/env';
import { isOwnUrl } from '@framework/env/isOwnUrl';

export type PageRights = {
  /** Whether it may lead to another screen of the app, or to another app. */
  screen: boolean;
  otherApp: boolean;
  /** Whether its files are saved on the phone by themselves, once the shopper agrees, or never. */
  download: 'begins' | 'asks' | 'never';
  /** The text in the screen's bar: the title that the screen has from the app, if any, or the site's host. */
  title: 'given' | 'host';
};

/**
 * The rights of a web page in the app. It may load anything in its own place. A page is hidden as soon as
 * anything of the app lies over it. Another app in front hides nothing: payments and sign-ins go on there.
 */
const RIGHTS: Record<'own' | 'foreign', Record<'onShow' | 'hidden', PageRights>> = {
  own: {
    onShow: { screen: true, otherApp: true, download: 'begins', title: 'given' },
    hidden: { screen: false, otherApp: false, download: 'never', title: 'given' },
  },
  foreign: {
    onShow: { screen: true, otherApp: true, download: 'asks', title: 'host' },
    hidden: { screen: false, otherApp: false, download: 'never', title: 'host' },
  },
};

/** The place of a page on its site, without what is added to its URL. */
function findPlace(url: string): string {
  if (!URL.canParse(url)) return '';
  const { origin, pathname } = new URL(url);
  return `${origin}${pathname.replace(/\/+$/, '')}/`;
}

/** The retailer's pages that may lie on the site of a service, such as its help desk. */
const places = [...Object.values(content.webPages), content.returnsPages]
  .flatMap((regional) => Object.values(regional))
  .map(findPlace)
  .filter(Boolean);

const isOwnPage = (page: string): boolean =>
  isOwnUrl(page) || places.some((place) => findPlace(page).startsWith(place));

export const getPageRights = (page: string, isVisible: boolean): PageRights =>
  RIGHTS[isOwnPage(page) ? 'own' : 'foreign'][isVisible ? 'onShow' : 'hidden'];
