import type { PropsWithChildren, ReactNode } from 'react';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { useMember } from '@/customer/account/useMember';
import { LoadError } from '@/navigation/page/LoadError/LoadError';
import { SignInOrJoin } from '@/screens/id/SignInOrJoin';
import { SignOutButton } from '@/screens/id/settings/SignOutButton';

type Props = PropsWithChildren<{
  /** Shown to guests instead of the content. Defaults to a sign-in prompt. */
  guest?: ReactNode;
}>;

/** Renders its children for members only. Guests can get here through links. */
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
          <LoadError hideHeader />
          <SignOutButton />
        </>
      );
  }
}
