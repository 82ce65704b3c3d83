import '@tests/phone/renderer';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { moveFinger, type Point, renderOnPhone } from '@tests/phone/renderer';
import { FullScreenImageCard } from './FullScreenImageCard';

test.each<[string, Point[], number]>([
  ['moves by less than a point opens the card', [[100.3, 500]], 1],
  [
    'moves by a few points opens the card',
    [
      [103, 497],
      [105, 496],
    ],
    1,
  ],
  [
    'swipes up opens the card',
    [
      [100, 480],
      [100, 430],
    ],
    1,
  ],
  [
    'swipes sideways doesn’t open the card',
    [
      [120, 500],
      [160, 500],
    ],
    0,
  ],
])('a finger that %s', (_case, positions, times) => {
  const handleAction = jest.fn();
  const contents = { Headline: { text: 'Winter' } };
  renderOnPhone(
    <EngagementContext value={{ handleAction }}>
      <FullScreenImageCard actions={{ type: 'modal', value: 'm' }} contents={contents} />
    </EngagementContext>,
  );
  moveFinger('Winter', [100, 500], ...positions);
  expect(handleAction).toHaveBeenCalledTimes(times);
});
