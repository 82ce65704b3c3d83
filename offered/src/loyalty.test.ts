import {
  selectedLoyaltyCardHandleService,
  setSelectedLoyaltyCardState,
} from '@/backend/loyalty/selectedLoyaltyCard';
import { ACTIVITY_TYPE, OFFER_TYPE } from '@/core/enums/loyalty';
import { mapActivityTypeToOfferType, setSelectedLoyaltyCardHandle } from './loyalty';

test('a filter of the points history maps to a kind of offer if it is one', () => {
  const filters = [...Object.values(ACTIVITY_TYPE), ...Object.values(OFFER_TYPE), 'toString'];
  expect(filters.map(mapActivityTypeToOfferType).filter(Boolean)).toEqual(Object.values(OFFER_TYPE));
});

test('selecting another card by its handle does not change the colors', () => {
  const card = { handle: 'ember', hexColor: '#111111', secondaryHexColor: '#222222' };
  setSelectedLoyaltyCardState(card);
  setSelectedLoyaltyCardHandle('indigo');
  expect(selectedLoyaltyCardHandleService.getState()).toEqual({ ...card, handle: 'indigo' });
});
