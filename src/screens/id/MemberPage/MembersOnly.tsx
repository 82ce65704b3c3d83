import type { PropsWithChildren, ReactNode } from 'react';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { useMember } from '@/customer/account/useMember';
import { Error503 } from '@/navigation/page/Error503/Error503';
import { SignInOrJoin } from '@/screens/id/SignInOrJoin/SignInOrJoin';
import { SignOutButton } from '@/screens/id/settings/SignOutButton';

type Props = PropsWithChildren<{
  /** What a guest finds in place of it. */
  guest?: ReactNode;
}>;

/** What only members have. Guests, whom a link may lead here, find the way in. */
export function MembersOnly({ children, guest }: Props) {
  const member = useMember();
  switch (member.status) {
    case 'known':
      return children;
    case 'guest':
      return guest ?? <SignInOrJoin />;
    case 'loading':
      return <LoadingScreen />;
    case 'failed':
      return (
        <>
          <Error503 hideHeader />
          <SignOutButton />
        </>
      );
  }
}
