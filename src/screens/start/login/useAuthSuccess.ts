import { useDispatch } from 'react-redux';
import { getActiveRootTabName } from '@/navigation/linking/getActiveRootTabName';
import type { ModalControls } from '@/navigation/modals';
import { navigationRef } from '@/navigation/navigationRef';
import { useNavigator } from '@/navigation/navigator';
import { syncCustomerAccountAuthState } from '@/state/launch/syncCustomerAccountAuthState';
import { hasNameConfigured } from '@/state/query/hasNameConfigured';
import { clearPostAuthStyleQuizCompleted } from './postAuthOnboardingProgress';
import { waitForModalHostToClose } from './waitForModalHostToClose';

/** Takes a customer who has just signed in to where they go next. */
export function useAuthSuccess({ reject, resolve }: ModalControls<void>): () => Promise<void> {
  const dispatch = useDispatch();
  const { open } = useNavigator();
  return async () => {
    // The quiz of this customer may be open still, whoever did it here before.
    await clearPostAuthStyleQuizCompleted();
    const { account, customerAccountAuthenticated } = await syncCustomerAccountAuthState(dispatch);
    if (!customerAccountAuthenticated) {
      reject(new Error('Unable to authenticate customer account.'));
      return;
    }
    resolve();
    await waitForModalHostToClose();
    if (!hasNameConfigured(account)) {
      navigationRef.resetRoot({ index: 0, routes: [{ name: 'CreateAccountGate' }] });
    } else if (!getActiveRootTabName()) {
      // Otherwise Home is open already, perhaps on the screen of a link that has waited for the sign-in.
      open('/discover');
    }
  };
}
