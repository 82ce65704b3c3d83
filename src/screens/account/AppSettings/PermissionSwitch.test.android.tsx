import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { dialogAnswers } from '@tests/phone/permissions';
import { Alert, AppState, PermissionsAndroid } from 'react-native';
import { cameraPermission } from '@/state/permissions/permissions';
import { PermissionSwitch } from './PermissionSwitch';

test('the switch of a permission opens the settings only when the phone no longer shows the permission dialog', async () => {
  const alert = jest.spyOn(Alert, 'alert');
  render(<PermissionSwitch accessor={cameraPermission} alertTitle="Enable Camera" info="" title="Camera" />);
  const press = async (response: 'denied' | 'never_ask_again') => {
    // Wait for the phone to report the status.
    await act(async () => {});
    dialogAnswers['android.permission.CAMERA'] = response;
    fireEvent.press(screen.getByRole('switch'));
    // A second tap, before the dialog covers the switch.
    fireEvent.press(screen.getByRole('switch'));
    await act(() => new Promise(setImmediate));
    return alert.mock.calls.map(([title]) => title);
  };
  expect(await press('denied')).toEqual([]);
  // Refused permanently, in the dialog.
  expect(await press('never_ask_again')).toEqual([]);
  expect(await press('never_ask_again')).toEqual(['Enable Camera']);
});

test('shows the permission dialog again after the shopper has dismissed it', async () => {
  let time = 0;
  const clock = jest.spyOn(performance, 'now').mockImplementation(() => time);
  jest.spyOn(PermissionsAndroid, 'requestMultiple').mockImplementationOnce(async ([name = '']) => {
    time += 2000;
    return Object({ [name]: 'never_ask_again' });
  });
  expect(await cameraPermission.request()).toBe('denied');
  clock.mockRestore();
});

test('keeps the switch on while the permission is checked again', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const accessor = { check: async () => 'granted' as const, request: async () => 'granted' as const };
  render(<PermissionSwitch accessor={accessor} alertTitle="" info="" title="Camera" />);
  await act(async () => {});
  act(() => void listen.mock.lastCall?.[1]('active'));
  expect(screen.getByRole('switch')).toBeChecked();
  await act(async () => {});
});
