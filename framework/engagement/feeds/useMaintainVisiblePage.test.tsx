import { renderHook } from '@testing-library/react-native';
import type { EngagementBlock } from '../records';
import { useMaintainVisiblePage } from './useMaintainVisiblePage';

type Feed = [pages: string, height: number];

test.each<[what: string, visibleIndex: number, first: Feed, second: Feed, scrolls: number[]]>([
  ['a new page is inserted before it', 2, ['ABCD', 800], ['NABCD', 800], [2400]],
  ['a page before it is removed', 2, ['ABCD', 800], ['BCD', 800], [800]],
  ['it replaced a removed page', 2, ['ABD', 800], ['NABD', 800], [2400]],
  ['the pages are shorter while the shopper is in a store', 2, ['ABCD', 750], ['ABCD', 800], [1500, 1600]],
  ['it is the first one', 0, ['NABCD', 800], ['NABCD', 750], []],
])('the current page stays visible when %s', async (_what, index, first, second, scrolls) => {
  const scrollToOffset = jest.fn();
  const render = ([pages, height]: Feed) => ({
    data: [...pages].map((id) => ({ id })),
    height,
    keyExtractor: ({ id = '' }: EngagementBlock) => id,
    list: { current: { scrollToOffset } },
  });
  const { rerender, result } = await renderHook(useMaintainVisiblePage, {
    initialProps: render(['ABCD', 800]),
  });
  result.current(index);
  for (const feed of [first, second]) await rerender(render(feed));
  expect(scrollToOffset.mock.calls.map(([{ offset }]) => offset)).toEqual(scrolls);
});
