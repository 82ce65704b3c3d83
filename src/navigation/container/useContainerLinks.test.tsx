import { act, renderHook } from '@testing-library/react-native';
import { useContainerLinks } from './useContainerLinks';

jest.useFakeTimers({ doNotFake: ['setImmediate'] });

/** The phone's answer to a question, which the app reads as soon as it is free. */
const readAnswer = () => new Promise((resolve) => setImmediate(resolve));

test('a phone that is busy while it starts still opens the screen of its launch link first', async () => {
  const deepLinks = {
    checkPendingDeepLink: async () => {},
    async getInitialURL() {
      for (const _question of ['the link', 'whether it is new']) await readAnswer();
      return ['corla://shop/brands'];
    },
    subscribe: () => () => {},
  };
  const { result } = renderHook(() => useContainerLinks(deepLinks, false));
  await act(async () => {
    // By now the first timer is due, and no answer has been read.
    jest.advanceTimersToNextTimer();
    for (let turn = 0; turn < 5; turn += 1) await readAnswer();
  });
  expect(result.current[1]?.initialState).toBeDefined();
});
