/*
 * Shows a signed-in customer a greeting and a sign-out button, both driven by the store. Once the
 * store no longer counts the customer as authenticated, the component draws nothing.
 */
import { useDispatch, useSelector } from 'react-redux';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { CTAButtonTypes } from '@/components/ui/CTAButton/types';
import { Text } from '@/components/ui/Text/Text';
import type { Dispatch } from '@/core/store/actionTypes';
import { i18n, keys } from '@/i18n/i18n';
import { accountSelector } from '@/state/selectors/account';
import { isAuthenticatedSelector } from '@/state/selectors/auth';

/**
 * The sign-out code is loaded on the first press, which keeps it out of this module's own imports.
 */
const signOut = async (dispatch: Dispatch) =>
  (await import('@/state/session/signOut/logout')).logout(dispatch);

/** Greets the customer who is signed in, by name once it is known, and lets them out. */
export function Member() {
  const isAuthenticated = useSelector(isAuthenticatedSelector);
  // The account may be missing while the customer is already authenticated; the button then shows
  // without a greeting.
  const firstName = useSelector(accountSelector)?.firstName;
  const dispatch = useDispatch();
  // This return has to stay below the hooks, which must run in the same order in each render.
  if (!isAuthenticated) return null;
  return (
    <>
      {firstName ? <Text type="georgia-xl">{`Hello, ${firstName}`}</Text> : null}
      <CTAButton
        handleOnPress={() => signOut(dispatch)}
        text={i18n.string(keys.id_v2.settings.links.signOut)}
        type={CTAButtonTypes.secondary}
      />
    </>
  );
}
