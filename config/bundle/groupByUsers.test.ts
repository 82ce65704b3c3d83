import { groupByUsers } from './groupByUsers';

const module = (name: string, size: number, users: string) => ({ name, size, users: [...users] });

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
  const described = groups.map(({ modules, users }) => [
    modules.map(({ name }) => name).join(' '),
    [...users].sort().join(''),
  ]);
  expect(described.sort()).toEqual([
    ['form field', 'cd'],
    ['list row price', 'abc'],
  ]);
});
