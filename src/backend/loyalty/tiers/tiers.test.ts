import { getLoyaltyTier } from './getLoyaltyTier';
import type { TierRecord } from './records';
import { getPunchCardStyle, getRulesUrl, getTierBackground, getTierColors } from './tierStyle';

const tier = (handle: string, fields: Partial<TierRecord> = {}): TierRecord => ({
  id: handle,
  handle,
  ...fields,
});

const tiers = [
  tier('black', { min_points: null }),
  tier('low', { min_points: '0' }),
  tier('high', { min_points: '5000' }),
  tier('middle', { min_points: '1000' }),
  tier('staff', { min_points: 'by invitation' }),
];

test.each([
  ['a middle tier', 'middle', 1200, { pointsUntilNextTier: 3800 }],
  ['a tier that the points have outgrown', 'low', 1200, { pointsUntilNextTier: -200 }],
  ['the highest tier', 'high', 9000, {}],
  ['a tier without points', 'black', 10, {}],
  ['a tier with invalid points', 'staff', 10, {}],
  ['an unknown tier', 'other', 10, {}],
])('the next tier after %s', (_name, handle, totalLoyaltyPoints, next) => {
  const { currentPoints, currentTier, ...rest } = getLoyaltyTier(
    { tier: { handle }, totalLoyaltyPoints },
    tiers,
  );
  expect(currentPoints).toBe(totalLoyaltyPoints);
  expect(currentTier).toBe(tiers.find((one) => one.handle === handle));
  expect(rest).toEqual(next);
});

test('a member has no tier until both the member and the tiers are loaded', () => {
  expect(getLoyaltyTier(undefined, tiers)).toEqual({});
  expect(getLoyaltyTier({ tier: null, totalLoyaltyPoints: 5 }, undefined)).toEqual({});
});

test.each([
  ['two colors', '#111111', '#222222', '#111111', '#222222'],
  ['black and another color, which becomes the main one', '#000000', '#222222', '#222222', '#000000'],
  ['one color', '#111111', undefined, '#111111', '#111111'],
  ['only black', '#000000', undefined, '#000000', '#000000'],
  ['no color', undefined, undefined, 'grey', 'grey'],
])("a tier's colors: %s", (_name, hex_color, secondary_hex_color, tierColor, secondaryHexColor) => {
  const colored = tier('any', { hex_color, secondary_hex_color });
  expect(getTierColors({}, colored, 'grey')).toEqual({ tierColor, secondaryHexColor });
});

test("a selected card replaces the tier's colors", () => {
  const colored = tier('any', { hex_color: '#111111' });
  expect(getTierColors({ handle: 'card', hexColor: '#333333' }, colored, 'grey').tierColor).toBe('#333333');
  expect(getTierColors({ hexColor: '#333333' }, colored, 'grey').tierColor).toBe('#111111');
});

const tierUrl = 'https://media.corla.test/own.png';
const programUrl = 'https://media.corla.test/family.png';

test.each([
  ["the first program's card", ['friends', 'family'], { family: programUrl }, programUrl],
  ["the tier's card if no program has one", ['friends'], { family: programUrl }, tierUrl],
  ["the tier's card instead of an invalid URL", ['family'], { family: 'javascript:alert(1)' }, tierUrl],
  ["the tier's card if those of the programs are malformed", ['family'], 'family', tierUrl],
])('the card image: %s', (_name, programs, cards, url) => {
  const background_card_urls = JSON.stringify(cards);
  expect(
    getTierBackground(tier('any', { background_card_url: tierUrl, background_card_urls }), programs),
  ).toBe(url);
});

test("a program's rules take precedence over the tier's, and only a web URL counts", () => {
  const ruled = tier('any', { rules_and_privileges: tierUrl });
  const program = { id: '', handle: 'family', rules_and_privileges: programUrl };
  expect(getRulesUrl(ruled, [program])).toBe(programUrl);
  expect(getRulesUrl(ruled, [])).toBe(tierUrl);
  expect(getRulesUrl(tier('any', { rules_and_privileges: 'rules' }), [])).toBeUndefined();
});

test('an invalid style of the punch card is ignored as a whole', () => {
  const read = (nibbet_card_config: string) => getPunchCardStyle(tier('any', { nibbet_card_config }));
  expect(read('{"scan_button_color": "#FFFFFF", "logo_card_url": null}')).toMatchObject({
    scan_button_color: '#FFFFFF',
  });
  expect(read('["#FFFFFF"]')).toBeUndefined();
  expect(read('{"scan')).toBeUndefined();
});
