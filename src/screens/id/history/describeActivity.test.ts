import type { UserActivity } from '@/records/loyalty/records.generated';
import { getActivityColor, getActivityText, getActivityTitle } from './describeActivity';

const createActivity = (eventType: string, overrides: Partial<UserActivity> = {}): UserActivity => ({
  id: '1',
  description: null,
  eventAt: null,
  // The back-end may send types that this version of the app doesn't support.
  eventType: eventType as UserActivity['eventType'],
  loyaltyPoints: null,
  mobileAppResourceId: null,
  primaryImageUrl: null,
  secondaryImageUrls: null,
  source: null,
  title: null,
  ...overrides,
});

const clog = { title: 'Clog' };

test.each([
  ['ACHIEVEMENT_ACHIEVED', {}, 'Achievement Unlocked', '', undefined],
  ['ORDER_CREATED', { title: '', description: 'Two boots' }, 'Order Placed', 'Two boots', undefined],
  ['DRAWING_ENTRY_WON', clog, 'Clog', 'You won the drawing for Clog', undefined],
  ['DRAWING_ENTRY_WON', { ...clog, description: 'Hooray' }, 'Clog', 'Hooray', undefined],
  ['DRAWING_ENTRY_LOST', {}, '', '', undefined],
  ['DRAWING_ENTRY_POSTPONED', clog, 'Clog', 'The result for Clog is in', undefined],
  ['MOMENT_REDEEMED', clog, 'Clog', 'You checked in to Clog', undefined],
  [
    'ICON_LINKED',
    { ...clog, description: 'House__Clog__v1' },
    'Clog',
    'You unlocked the Clog icon',
    undefined,
  ],
  ['TIER_UPDATED', { title: 'Ember', description: '#A64B2E' }, 'Ember', 'Your tier is now Ember', '#A64B2E'],
  ['TIER_UPDATED', { title: 'Ember', description: 'Hot' }, 'Ember', 'Your tier is now Ember', undefined],
  ['POINT_ADJUSTMENT', {}, 'Loyalty Points', '', undefined],
  ['POINT_BIRTHDATE', {}, 'Loyalty Points', 'Happy birthday! Enjoy your gift from Corla Loyalty.', '#b37e75'],
  ['SOMETHING_NEW', { ...clog, description: 'It happened' }, 'Clog', 'It happened', undefined],
])('the title, text and color of %s %j', (type, overrides, title, text, color) => {
  const activity = createActivity(type, overrides);
  expect([getActivityTitle(activity), getActivityText(activity), getActivityColor(activity)]).toEqual([
    title,
    text,
    color,
  ]);
});
