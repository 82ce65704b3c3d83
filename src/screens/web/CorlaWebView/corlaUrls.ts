import { content } from '@framework/env/env';
import { isWebPageType, type WebPageType } from '@/navigation/linking/webPageTypes';

/** The addresses of the retailer's web pages, by page and region. */
export const corlaUrls = content.webPages;

const CLOSING = /\/?(?:#[\w-]+)?(?:\?.*)?$/;
const CLOSING_OF_PAGE = /\/?(?:#[\w-]+)?$/;

/** The page that an address leads to, in whichever region. */
export function findPageType(url: string): WebPageType | undefined {
  const asked = url.replace(CLOSING, '');
  return Object.keys(corlaUrls)
    .filter(isWebPageType)
    .find((type) =>
      Object.values(corlaUrls[type]).some(
        (address) => address && address.replace(CLOSING_OF_PAGE, '') === asked,
      ),
    );
}
