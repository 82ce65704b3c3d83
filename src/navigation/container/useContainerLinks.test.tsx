import '@/navigation/testing/browserWindow';
import { renderHook, waitFor } from '@testing-library/react-native';
import { delay } from '@/core/utilities/timing';
import { getLeafRoute } from '@/navigation/linking/navigatorState';
import { useContainerLinks } from './useContainerLinks';

function blockThread(milliseconds: number): void {
  const end = performance.now() + milliseconds;
  while (performance.now() < end);
}

test("the launch link's screen opens first even on a slow phone", async () => {
  const deepLinks = {
    async getInitialURL() {
      await delay(1);
      blockThread(300);
      await delay(1);
      return 'corla://shop/brands';
    },
    subscribe: () => () => {},
    followPageLink() {},
    checkPendingDeepLink: async () => {},
  };
  const { result } = await renderHook(() => useContainerLinks(deepLinks, false));
  await waitFor(() => expect(result.current[1]).toBeDefined());
  expect(getLeafRoute(result.current[1]?.initialState)?.name).toBe('Brands');
});
