import type { InfiniteData } from '@tanstack/react-query';

type Item<T> = T | null | undefined;

/** Joins a list's pages into one list, of the items that the mapper returns for each page. */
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
