import '@tests/phone/renderer';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { moveFinger, type Point, renderOnPhone } from '@tests/phone/renderer';
import { FullScreenImageCard } from './FullScreenImageCard';

test.each<[string, Point[], number]>([
  ['that stirs a little opens a card', [[100.3, 500]], 1],
  [
    'that strays within its press opens a card',
    [
      [103, 497],
      [105, 496],
    ],
    1,
  ],
  [
    'that goes upwards opens a card',
    [
      [100, 480],
      [100, 430],
    ],
    1,
  ],
  [
    'that goes aside opens no card',
    [
      [120, 500],
      [160, 500],
    ],
    0,
  ],
])('a finger %s', (_case, positions, times) => {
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
