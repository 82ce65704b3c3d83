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
  const cyclicState = { routes: [{ name: 'a', state: { routes: [{ name: 'b' }] } }] };
  cyclicState.routes[0] = { name: 'a', state: cyclicState };
  expect(getLeafRoute(cyclicState)?.name).toBe('a');
  expect(getLeafRoute({ routes: [] })).toBeUndefined();
});

test('renaming the deepest route copies only its parents, and returns the same state for the same name', () => {
  const state = { index: 1, routes: [{ name: 'a' }, { name: 'b', state: { routes: [{ name: 'leaf' }] } }] };
  expect(replaceSelectedLeafRouteName(state, 'leaf')).toBe(state);
  const renamed = replaceSelectedLeafRouteName(state, 'new');
  expect(getLeafRoute(renamed)?.name).toBe('new');
  expect(getLeafRoute(state)?.name).toBe('leaf');
  expect(renamed.routes[0]).toBe(state.routes[0]);
});
