import { onUserScroll } from './userScroll';

test('a browser tells each step of a gesture, and which of them is the first', () => {
  const now = jest.spyOn(performance, 'now');
  const tell = jest.fn();
  const turn = (at: number) => {
    now.mockReturnValue(at);
    // A list that is drawn again gets new props.
    onUserScroll(tell).onWheel();
  };
  for (const at of [1000, 1100, 1300, 1600]) turn(at);
  for (const finger of [onUserScroll(tell), onUserScroll(tell)]) {
    finger.onTouchStart();
    finger.onTouchMove();
    onUserScroll(tell).onTouchMove();
  }
  expect(tell.mock.calls.flat()).toEqual([true, false, false, true, true, false, true, false]);
  now.mockRestore();
});
