import '@/navigation/testing/browserWindow';
import { renderHook, waitFor } from '@testing-library/react-native';
import { getLeafRoute } from '@/navigation/linking/navigatorState';
import { useContainerStart } from './useContainerStart';

const mockDelay = () => new Promise((resolve) => setTimeout(resolve, 1));

function mockBlockThread(milliseconds: number): void {
  const end = performance.now() + milliseconds;
  while (performance.now() < end);
}

jest.mock('@platform/device/links', () => ({
  async getLaunchLink() {
    await mockDelay();
    mockBlockThread(300);
    await mockDelay();
    return 'corla://shop/brands';
  },
}));

test("the launch link's screen opens first even on a slow phone", async () => {
  const { result } = await renderHook(() => useContainerStart(false));
  await waitFor(() => expect(result.current).toBeDefined());
  expect(getLeafRoute(result.current?.initialState)?.name).toBe('Brands');
});
