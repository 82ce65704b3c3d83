import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { queryClient } from '@/core/query/queryClient';
import { ContentUnmountedContext, PageContent } from './PageContent';

jest.useFakeTimers();

const createUi = (isUnmounted: boolean, text: string) => (
  <QueryClientProvider client={queryClient}>
    <ContentUnmountedContext value={isUnmounted}>
      <PageContent>
        <Text>{text}</Text>
      </PageContent>
    </ContentUnmountedContext>
  </QueryClientProvider>
);

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('a page reserves its height until its remounted content has loaded', async () => {
  const { rerender } = await render(createUi(false, 'Five lines'));
  const getContainer = () => screen.root;
  await fireEvent(getContainer(), 'layout', { nativeEvent: { layout: { height: 2000 } } });
  await rerender(createUi(true, 'Five lines'));
  expect(screen.queryByText('Five lines')).toBeNull();
  expect(getContainer()).toHaveStyle({ minHeight: 2000 });

  let respond = () => {};
  const queryFn = () => new Promise<null>((resolve) => (respond = () => resolve(null)));
  void queryClient.fetchQuery({ queryFn, queryKey: ['lines'] });
  await rerender(createUi(false, 'Your bag is empty'));
  await wait(5000);
  expect(getContainer()).toHaveStyle({ minHeight: 2000 });
  respond();
  await wait(1500);
  screen.getByText('Your bag is empty');
  expect(getContainer()).not.toHaveStyle({ minHeight: 2000 });
});
