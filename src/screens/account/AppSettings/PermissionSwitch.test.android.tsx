import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { answers } from '@tests/phone/permissions';
import { Alert } from 'react-native';
import { cameraPermission } from '@/state/permissions/permissions';
import { PermissionSwitch } from './PermissionSwitch';

test('the switch of a permission that the phone no longer asks for leads to its settings', async () => {
  answers['android.permission.CAMERA'] = 'never_ask_again';
  const alert = jest.spyOn(Alert, 'alert');
  render(<PermissionSwitch accessor={cameraPermission} alertTitle="Enable Camera" info="" title="Camera" />);
  // The phone tells the status.
  await act(async () => {});
  fireEvent.press(screen.getByRole('switch'));
  await waitFor(() => expect(alert.mock.lastCall?.[0]).toBe('Enable Camera'));
});
