import { hideRefinements } from './hideRefinements';

const refinements = ['cgid', 'color'].map((id) => ({ id, title: id }));
const selection = { cgid: ['1'], color: ['red'] };

test.each([
  [{ refinementBlacklist: ['cgid'] }, selection, ['color'], { color: ['red'] }],
  [{ refinementBlacklist: ['cgid'] }, undefined, ['cgid', 'color'], undefined],
  [{ selectedRefinementBlacklist: ['cgid'] }, selection, ['cgid', 'color'], { color: ['red'] }],
  [{ refinementBlacklist: ['cgid'], selectedRefinementBlacklist: [] }, selection, ['color'], selection],
  [{}, selection, ['cgid', 'color'], selection],
])('hiding %j with %j selected leaves %j', (hidden, selectedRefinements, offered, selected) => {
  const visible = hideRefinements({ refinements, selectedRefinements }, hidden);
  expect(visible.refinements?.map(({ id }) => id)).toEqual(offered);
  expect(visible.selectedRefinements).toEqual(selected);
});
