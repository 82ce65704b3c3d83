/*
 * Checks how the answers to Android's permission dialogs become statuses, using a simulated phone
 * whose state outlives a single test.
 */
import { dialogAnswers, grantedPermissions } from '@tests/phone/permissions';
import { checkPermission, requestPermission } from './permissions';

test('every permission can be requested and granted', async () => {
  for (const permission of ['camera', 'location', 'notifications'] as const) {
    expect(await checkPermission(permission)).toBe('denied');
    expect(await requestPermission(permission)).toBe('granted');
    expect(await checkPermission(permission)).toBe('granted');
  }
});

test('a permission that Android will not request again is blocked', async () => {
  // The previous test granted all three permissions, and those would otherwise carry over.
  grantedPermissions.clear();
  dialogAnswers['android.permission.CAMERA'] = 'never_ask_again';
  dialogAnswers['android.permission.POST_NOTIFICATIONS'] = 'never_ask_again';
  // A plain refusal stays "denied". The approximate location is requested too, but only the answer
  // for the exact one decides the result.
  dialogAnswers['android.permission.ACCESS_FINE_LOCATION'] = 'denied';
  expect(await requestPermission('camera')).toBe('blocked');
  expect(await requestPermission('notifications')).toBe('blocked');
  expect(await requestPermission('location')).toBe('denied');
});
