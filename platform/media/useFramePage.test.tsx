/*
 * Feeds page messages to the hook through a fake frame and records which URLs it loads, to check
 * that only web URLs enter the history that "back" uses.
 */
import '@/navigation/testing/browserWindow';
import { act, renderHook } from '@testing-library/react-native';
import { useFramePage } from './useFramePage';

test('"back" loads only web URLs, even if a page reports others', async () => {
  const loadedUrls: string[] = [];
  const contentWindow = { location: { replace: (url: string) => loadedUrls.push(url) } };
  const frame = { current: { contentWindow } as unknown as HTMLIFrameElement };
  const { result } = await renderHook(() => useFramePage(frame, { url: 'https://corla.test/a' }));
  await act(async () => result.current.finishLoad());
  for (const url of [
    'javascript:steal()',
    'data:text/html,<script>steal()</script>',
    'https://corla.test/b',
  ]) {
    const data = { type: 'page', url };
    dispatchEvent(Object.assign(new CustomEvent('message'), { data, source: contentWindow }));
    // Ends the load, so that the next page counts as a new entry and not as a redirect. The
    // history becomes a, b, and "back" leads to a.
    result.current.finishLoad();
  }
  result.current.goBack();
  expect(loadedUrls).toEqual(['https://corla.test/a']);
});
