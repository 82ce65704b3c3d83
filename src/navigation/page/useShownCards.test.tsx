import { act, renderHook } from '@testing-library/react-native';
import type { View } from 'react-native';
import { useShownCards } from './useShownCards';

jest.useFakeTimers();

const CARD = 300;

test('a list hears of the cards on the screen, and of one more at each end, as it is scrolled', async () => {
  const noteShown = jest.fn();
  const ids = [...'abcdefghijkl'];
  const { result } = await renderHook(() => useShownCards({ data: { pages: [1, 2] }, noteShown }, ids));
  let scrolled = 0;
  let height = ids.length * CARD;
  const measureInWindow: View['measureInWindow'] = (callback) => callback(0, -scrolled, 400, height);
  result.current.current = { measureInWindow } as View;
  const getShown = async () => {
    noteShown.mockClear();
    await act(() => jest.advanceTimersByTimeAsync(1000));
    return noteShown.mock.lastCall?.[0].join('');
  };
  // The toolkit's tests have a screen of 1334 points.
  expect(await getShown()).toBe('abcdef');
  scrolled = 5 * CARD;
  expect(await getShown()).toBe('efghijk');
  scrolled = 20 * CARD;
  expect(await getShown()).toBe('');
  height = 0;
  expect(await getShown()).toBeUndefined();
});
