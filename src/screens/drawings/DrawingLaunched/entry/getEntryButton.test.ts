import { i18n } from '@/i18n/i18n';
import { getEntryButton } from './getEntryButton';

type EntryState = Parameters<typeof getEntryButton>[0];

const idle: EntryState = {
  drawingEntry: null,
  drawingType: 'ONLINE',
  phase: 'started',
};
const selectedSize = { name: '9', value: 'nine' };
const selectedStore = { id: '1', name: 'Harbor Street', value: '' };
const inStore = { drawingType: 'IN_STORE', selectedSize } as const;

test.each<[string, Partial<EntryState>, string | undefined, boolean | undefined]>([
  ['before it starts', { phase: 'upcoming' }, undefined, undefined],
  ['without a size', {}, 'Select a Size', true],
  ['without a size, in a store', { ...inStore, selectedSize: undefined }, 'Select a Size', true],
  ['online', { selectedSize }, 'Enter Drawing', true],
  ['in a store before one is selected', inStore, 'Select a Store', false],
  ['in a store', { ...inStore, selectedStore }, 'Enter Drawing', true],
  ['while the entry is loading', { drawingEntry: undefined, selectedSize }, 'Enter Drawing', false],
  ['after its end', { phase: 'ended' }, 'Drawing Ended', false],
  ['after an entry', { drawingEntry: { id: '', status: 'REGISTERED' } }, 'Entered', false],
  ['after a win', { drawingEntry: { id: '1', status: 'WON' } }, 'You Won', false],
])('the button to enter a drawing %s', (_when, state, label, canPress) => {
  const button = getEntryButton({ ...idle, ...state });
  expect(button && i18n.string(button.label)).toBe(label);
  expect(button && !button.isDisabled).toBe(canPress);
});
