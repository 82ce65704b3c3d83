import { ONE_SECOND_IN_MS } from '@/core/constants';
import { withoutExpired } from './withoutExpired';

const at = (milliseconds: number) => new Date(Date.now() + milliseconds).toISOString();

test('an offer is removed after its end date, and stays without one', () => {
  const dates = [at(ONE_SECOND_IN_MS), at(-ONE_SECOND_IN_MS), null];
  const edges = dates.map((expiresAt) => ({ node: { expiresAt } }));
  expect(withoutExpired({ edges }).edges).toEqual([edges[0], edges[2]]);
});
