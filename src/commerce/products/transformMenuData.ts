import { content } from '@framework/env/env';

type Maybe<T> = T | null | undefined;
type Menu<I> = { handle: string; items?: Maybe<readonly I[]> };

const SECONDARY_MENU = '2024-secondary';

const isWithin = (host: string, domain: string) => host === domain || host.endsWith(`.${domain}`);

/** Returns whether a URL opens the web site's chat, which does not work inside the app. */
export function isCorlaChatUrl(url: Maybe<string>): boolean {
  if (!url || !URL.canParse(url)) return false;
  const { hostname, pathname } = new URL(url);
  return isWithin(hostname, content.webDomain) && pathname.replace(/\/+$/, '') === '/chat';
}

/** Replaces links to the chat with the help desk's contact page. */
export function transformMenuData<I extends { url?: Maybe<string> }, M extends Menu<I>>(menu: M): M {
  if (menu.handle !== SECONDARY_MENU || !menu.items) return menu;
  return {
    ...menu,
    items: menu.items.map((item) =>
      isCorlaChatUrl(item.url) ? { ...item, url: content.helpContactUrl } : item,
    ),
  };
}
