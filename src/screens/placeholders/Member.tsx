import { useDispatch, useSelector } from 'react-redux';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { CTAButtonTypes } from '@/components/ui/CTAButton/types';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { accountSelector } from '@/state/selectors/account';

/** Greets the customer who is signed in, by name if there is one, and lets them out. */
export function Member() {
  const account = useSelector(accountSelector);
  const dispatch = useDispatch();
  if (!account) return null;
  const signOut = async () => {
    const { logout } = await import('@/state/session/signOut/logout');
    await logout(dispatch);
  };
  return (
    <>
      {account.firstName ? <Text type="georgia-xl">{`Hello, ${account.firstName}`}</Text> : null}
      <CTAButton
        handleOnPress={signOut}
        text={i18n.string(keys.id_v2.settings.links.signOut)}
        type={CTAButtonTypes.secondary}
      />
    </>
  );
}
