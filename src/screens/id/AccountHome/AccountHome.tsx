import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { useMember } from '@/customer/account/useMember';
import { dismissAllModals, showModal } from '@/navigation/modals/showModal';
import { useHasBeenFocused } from '@/navigation/useHasBeenFocused';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { LoyaltyInfoModal } from '@/screens/web/CorlaWebView/CorlaWebViewModal';
import { hasFirstName } from '@/state/query/loginGate';
import { type LinkParams, MemberHome } from './MemberHome';

const { LoyaltyFTUE } = AsyncStorageKeys;

/** Introduces the loyalty program on the member's first visit after the style quiz. */
function useIntroduction(): void {
  const isFocused = useIsFocused();
  const member = useMember();
  const hasName = member.status === 'known' && hasFirstName(member.account);
  const showIntroduction = useEffectEvent(async () => {
    if ((await getStorageValue(LoyaltyFTUE)) !== 'unaccepted') return;
    await setStorageValue(LoyaltyFTUE, 'accepted');
    dismissAllModals();
    await showModal(LoyaltyInfoModal);
  });
  useEffect(() => {
    if (!isFocused || !hasName) return;
    const timer = setTimeout(() => showIntroduction().catch(logError), ONE_SECOND_IN_MS);
    return () => clearTimeout(timer);
  }, [isFocused, hasName]);
}

/** The root of the ID tab: the member's home, or a sign-in prompt for guests. */
export default function AccountHome({ params }: { params: LinkParams }) {
  useIntroduction();
  const hasBeenSeen = useHasBeenFocused();
  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <MembersOnly>{hasBeenSeen && <MemberHome link={params} />}</MembersOnly>
    </ScreenWrapper>
  );
}
