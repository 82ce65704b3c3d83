import { TarvikService } from '@framework/engagement/service/TarvikService';
import { renderHook, waitFor } from '@testing-library/react-native';
import { refetchStaleData } from '@/core/query/resume';
import { startNewSession } from '@/core/session/session';
import { useReportDeviceAttributes } from './useReportDeviceAttributes';

let state: PermissionState = 'prompt';
Object.assign(navigator, { permissions: { query: async () => ({ state }) } });

const expectReported = (attributes: object) =>
  waitFor(() => expect(TarvikService.userAttributes).toMatchObject(attributes));

test('permissions granted elsewhere are reported when the shopper returns to Home', async () => {
  await renderHook(useReportDeviceAttributes);
  await expectReported({ 'Push Enabled': 'No', 'Location Enabled': 'No' });
  state = 'granted';
  refetchStaleData();
  await expectReported({ 'Push Enabled': 'Yes', 'Location Enabled': 'Yes' });
});

test('a shopper who signs in during their first visit is still reported as new', async () => {
  await renderHook(useReportDeviceAttributes);
  await expectReported({ 'Visit Status': 'New' });
  TarvikService.addAttributes({ 'Visit Status': '' });
  startNewSession();
  await renderHook(useReportDeviceAttributes);
  await expectReported({ 'Visit Status': 'New' });
});
