import { getLeafRoute, getSelectedRoute, replaceSelectedLeafRouteName } from './navigatorState';

const routes = ['a', 'b', 'c'].map((name) => ({ name }));

test.each([
  [9, 'c'],
  [-1, 'a'],
  [undefined, 'a'],
])('index %s selects an existing route', (index, name) => {
  expect(getSelectedRoute({ index, routes })?.name).toBe(name);
});

test('a state that contains itself still has a deepest route', () => {
  const loop = { routes: [{ name: 'a', state: { routes: [{ name: 'b' }] } }] };
  loop.routes[0] = { name: 'a', state: loop };
  expect(getLeafRoute(loop)?.name).toBe('a');
  expect(getLeafRoute({ routes: [] })).toBeUndefined();
});

test('renaming the deepest route copies only the routes above it, and nothing if the name stays the same', () => {
  const state = { index: 1, routes: [{ name: 'a' }, { name: 'b', state: { routes: [{ name: 'leaf' }] } }] };
  expect(replaceSelectedLeafRouteName(state, 'leaf')).toBe(state);
  const renamed = replaceSelectedLeafRouteName(state, 'new');
  expect(getLeafRoute(renamed)?.name).toBe('new');
  expect(getLeafRoute(state)?.name).toBe('leaf');
  expect(renamed.routes[0]).toBe(state.routes[0]);
});
