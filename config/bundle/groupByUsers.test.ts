/*
 * Checks both ways of grouping shared modules, with short names and small sizes. Each letter in
 * `users` stands for one part of the app that needs the module.
 */
import { type Group, groupBySteps, groupByUsers } from './groupByUsers';

const module = (name: string, size: number, users: string) => ({ name, size, users: [...users] });

const list = (groups: readonly Group<ReturnType<typeof module>>[]) =>
  groups.map(({ modules, users }) => [modules.map(({ name }) => name).join(' '), [...users].sort().join('')]);

test('modules with the same users are grouped, and small groups join the most similar one', () => {
  const groups = groupByUsers(
    [
      module('list', 90, 'ab'),
      module('row', 20, 'ab'),
      module('price', 5, 'abc'),
      module('form', 70, 'cd'),
      module('field', 3, 'd'),
    ],
    50,
  );
  // Field (3) joins form at a waste of 3 × 1. Price (5) then joins list and row at 110 × 1, since
  // form and field would cost 5 × 1 + 73 × 2 = 151.
  expect(list(groups).sort()).toEqual([
    ['form field', 'cd'],
    ['list row price', 'abc'],
  ]);
});

test('what a start loads comes with the first step that needs it, and late parts load what they share with that', () => {
  const groups = groupBySteps(
    [module('tabs', 5, 'he'), module('feed', 90, 'ef'), module('text', 3, 'hs'), module('form', 70, 'st')],
    ['h', 'e'],
    50,
  );
  // Tabs and text total 8, yet stay apart from feed, as the least size of 50 does not apply to
  // steps.
  expect(list(groups)).toEqual([
    ['tabs text', 'ehs'],
    ['feed', 'ef'],
    ['form', 'st'],
  ]);
});
