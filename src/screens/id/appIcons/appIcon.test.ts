/*
 * Checks which icons a member can select, how translations merge into them, and which offer counts
 * as the newest, with plain offer objects and no app or store.
 */
import { defaultIcon, getNewestOfferId, getSelectableIcons } from './appIcon';

/**
 * The inner id differs from the offer's, for example `91` for offer `1`, so a mix-up of the two
 * would show.
 */
const offer = (id: string, fileKey: string, createdAt = '2026-01-01T00:00:00Z') => ({
  id,
  createdAt,
  offer: {
    __typename: 'Icon' as const,
    body: 'Dyed.',
    fileKey,
    galleryUrls: ['a'],
    id: `9${id}`,
    title: 'Indigo',
  },
});

test('the default icon comes first, unless the member also has it as an offer', () => {
  const getIds = (...keys: string[]) =>
    getSelectableIcons(
      keys.map((key, index) => offer(String(index + 1), key)),
      new Map(),
    ).map(({ id }) => id);
  expect(getIds()).toEqual([defaultIcon.id]);
  expect(getIds('House__Indigo__v1', 'unsupported-icon')).toEqual([defaultIcon.id, '1']);
  expect(getIds('House__Indigo__v1', 'corla__original')).toEqual(['1', '2']);
});

test('an icon has its translated text where a translation exists', () => {
  // The empty body falls back to the offer's text, and the gallery arrives as a JSON string.
  const translation = { id: 't', handle: 't', title: 'インディゴ', body: '', gallery_urls: '["b","c"]' };
  const [, icon] = getSelectableIcons(
    [offer('1', 'House__Indigo__v1')],
    new Map([['House__Indigo__v1', translation]]),
  );
  expect(icon).toMatchObject({ id: '1', body: 'Dyed.', galleryUrls: ['b', 'c'], title: 'インディゴ' });
});

test('of several icons with the same date, the last one is the newest', () => {
  const later = '2026-02-01T00:00:00Z';
  // Offers 1 and 2 tie, so the later one in the list replaces the earlier. Offer 3 has the older
  // default date and can't replace 2.
  expect(getNewestOfferId([offer('1', 'a', later), offer('2', 'b', later), offer('3', 'c')])).toBe('2');
  expect(getNewestOfferId([])).toBeUndefined();
});
