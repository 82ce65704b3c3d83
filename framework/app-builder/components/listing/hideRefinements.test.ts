import { hideRefinements } from './hideRefinements';

const refinements = ['cgid', 'color'].map((id) => ({ id, title: id }));
const chosen = { cgid: ['1'], color: ['red'] };

test.each([
  [{ refinementBlacklist: ['cgid'] }, chosen, ['color'], { color: ['red'] }],
  [{ refinementBlacklist: ['cgid'] }, undefined, ['cgid', 'color'], undefined],
  [{ selectedRefinementBlacklist: ['cgid'] }, chosen, ['cgid', 'color'], { color: ['red'] }],
  [{ refinementBlacklist: ['cgid'], selectedRefinementBlacklist: [] }, chosen, ['color'], chosen],
  [{}, chosen, ['cgid', 'color'], chosen],
])('hiding %j with %j selected leaves %j', (hidden, selectedRefinements, offered, selected) => {
  const shown = hideRefinements({ refinements, selectedRefinements }, hidden);
  expect(shown.refinements?.map(({ id }) => id)).toEqual(offered);
  expect(shown.selectedRefinements).toEqual(selected);
});
