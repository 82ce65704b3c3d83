import type { InfiniteData } from '@tanstack/react-query';

type Item<T> = T | null | undefined;

/** Joins the items that `mapPage` returns for each page into one list. */
export const infiniteDataToData = <Page, T>(
  data: InfiniteData<Page, unknown> | undefined,
  mapPage: (page: Page) => Item<T> | readonly Item<T>[],
): T[] | undefined =>
  data?.pages
    .flatMap((page) => mapPage(page))
    .filter((item): item is T => item !== null && item !== undefined);

/** Returns the items of a list, or of one of its pages, from the shop or the loyalty back-end. */
export const getNodes = <T>(list: { edges: readonly { node: Item<T> }[] | null } | null | undefined): T[] =>
  list?.edges?.flatMap(({ node }) => node ?? []) ?? [];
