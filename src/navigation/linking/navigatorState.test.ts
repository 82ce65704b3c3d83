import { getLeafRoute, getSelectedRoute } from './navigatorState';

const routes = ['a', 'b', 'c'].map((name) => ({ name }));

test.each([
  [9, 'c'],
  [-1, 'a'],
  [undefined, 'a'],
])('index %s selects an existing route', (index, name) => {
  expect(getSelectedRoute({ index, routes })?.name).toBe(name);
});

test('a state that contains itself still has a deepest route', () => {
  const cyclicState = { routes: [{ name: 'a', state: { routes: [{ name: 'b' }] } }] };
  cyclicState.routes[0] = { name: 'a', state: cyclicState };
  expect(getLeafRoute(cyclicState)?.name).toBe('a');
  expect(getLeafRoute({ routes: [] })).toBeUndefined();
});
