import type { LoyaltyCardCustomerOffer } from '@/backend/loyalty/queries/offers.generated';
import type { TierRecord } from '@/backend/loyalty/tiers/records';
import { getAvailableCards, getTierCards } from './cardOptions';

const tier = (handle: string): TierRecord => ({
  id: handle,
  handle,
  background_card_url: `${handle}.jpg`,
  hex_color: '#112233',
});

test('each of the member’s tiers has a card, and a special program replaces the design of the current one', () => {
  const [first, second, third] = [tier('first'), tier('second'), tier('third')];
  const tiers = [first, second, third];
  const cards = getTierCards(tiers, {
    currentTier: second,
    customerTiers: ['first'],
    tierBackground: 'friends.jpg',
  });
  expect(cards.map(({ backgroundUrl, handle }) => [handle, backgroundUrl])).toEqual([
    ['first', 'first.jpg'],
    ['second', 'friends.jpg'],
  ]);
});

const offer = (id: string, title: string | null): LoyaltyCardCustomerOffer => ({
  id: `customer-${id}`,
  createdAt: null,
  cta: null,
  description: null,
  expiresAt: null,
  imageUrl: null,
  regulations: null,
  purchaseable: null,
  status: null,
  title,
  offer: {
    __typename: 'LoyaltyCard',
    id,
    title,
    backgroundCardUrl: null,
    hexColor: null,
    secondaryHexColor: null,
  },
});

test('new designs come before those of the tiers, old ones after them, without duplicates', () => {
  const offers = [
    offer('old', 'Old'),
    offer('new', 'New'),
    offer('new', 'New again'),
    offer('untitled', null),
    offer('', 'Spring'),
    offer('', 'SPRING'),
  ];
  const cards = getAvailableCards(offers, [{ handle: 'tier' }], new Set(['old']));
  expect(cards.map(({ handle }) => handle)).toEqual(['new', 'spring', 'tier', 'old']);
});
