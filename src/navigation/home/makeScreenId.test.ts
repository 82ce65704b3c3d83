import { makeScreenId } from './makeScreenId';

test.each([
  [{ id: 42 }, 'PDP_42'],
  [{ id: true }, 'PDP_true'],
  [{ id: ['x'] }, 'PDP'],
  [undefined, 'PDP'],
])('a product with %j has the id %s', (params, id) => {
  expect(makeScreenId('PDP', 'id')({ params })).toBe(id);
  expect(makeScreenId('PDP', 'id')).toBe(makeScreenId('PDP', 'id'));
});
