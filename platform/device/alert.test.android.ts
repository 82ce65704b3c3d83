/*
 * Checks that an alert requested in the background reaches React Native only once the app becomes
 * active.
 */
import { Alert, AppState } from 'react-native';
import { showAlert } from './alert';

test('an alert waits until the app is in the foreground', () => {
  const show = jest.spyOn(Alert, 'alert').mockImplementation();
  Object.assign(AppState, { currentState: 'background' });
  showAlert({ title: 'Update', message: '', buttons: [] });
  expect(show).not.toHaveBeenCalled();
  // Plays the system's part, since nothing else reports the change here.
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener('active');
  expect(show).toHaveBeenCalledTimes(1);
});
