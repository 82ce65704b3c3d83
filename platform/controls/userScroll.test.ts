import { onUserScroll } from './userScroll';

test('a browser tells each step of a gesture, and which of them is the first', () => {
  const now = jest.spyOn(performance, 'now');
  const onScroll = jest.fn();
  const turn = (at: number) => {
    now.mockReturnValue(at);
    // A list that is drawn again gets new props.
    onUserScroll(onScroll).onWheel();
  };
  for (const at of [1000, 1100, 1300, 1600]) turn(at);
  for (const finger of [onUserScroll(onScroll), onUserScroll(onScroll)]) {
    finger.onTouchStart();
    finger.onTouchMove();
    onUserScroll(onScroll).onTouchMove();
  }
  expect(onScroll.mock.calls.flat()).toEqual([true, false, false, true, true, false, true, false]);
  now.mockRestore();
});
