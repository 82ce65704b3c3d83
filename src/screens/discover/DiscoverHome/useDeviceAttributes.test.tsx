import { TarvikService } from '@framework/engagement/service/TarvikService';
import { renderHook, waitFor } from '@testing-library/react-native';
import { triggerResume } from '@/core/query/resume';
import { changeSession } from '@/core/session/session';
import { useDeviceAttributes } from './useDeviceAttributes';

let state: PermissionState = 'prompt';
Object.assign(navigator, { permissions: { query: async () => ({ state }) } });

const expectTold = (attributes: object) =>
  waitFor(() => expect(TarvikService.userAttributes).toMatchObject(attributes));

test('what the shopper allows elsewhere is told when they return to Home', async () => {
  await renderHook(useDeviceAttributes);
  await expectTold({ 'Push Enabled': 'No', 'Location Enabled': 'No' });
  state = 'granted';
  triggerResume();
  await expectTold({ 'Push Enabled': 'Yes', 'Location Enabled': 'Yes' });
});

test('who signs in during their first visit stays new', async () => {
  await renderHook(useDeviceAttributes);
  await expectTold({ 'Visit Status': 'New' });
  TarvikService.userAttributes = { 'Visit Status': '' };
  changeSession();
  await renderHook(useDeviceAttributes);
  await expectTold({ 'Visit Status': 'New' });
});
