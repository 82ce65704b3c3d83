import type { PropsWithChildren } from 'react';
import { Gap } from '@/components/ui/Gap/Gap';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { ScrollView } from '@/components/ui/ScrollView/ScrollView';
import { Error503 } from '@/navigation/page/Error503/Error503';
import { LoyaltyHeader } from '@/screens/id/LoyaltyHeader/LoyaltyHeader';
import { MembersOnly } from './MembersOnly';

type Props = PropsWithChildren<{
  title: string | undefined;
  /** The screen's translated id. */
  sentryLabel: string;
  /** Called when the page is pulled down. */
  onRefresh?: () => unknown;
  /** What the page shows could not be had. */
  hasFailed?: boolean;
  /** It is being asked for again. */
  isLoading?: boolean;
  onRetry?: () => unknown;
}>;

/** A member's screen behind the home: its title, and what scrolls below it. */
export function MemberPage({
  children,
  hasFailed,
  isLoading,
  onRefresh,
  onRetry,
  sentryLabel,
  title,
}: Props) {
  return (
    <ScreenWrapper scroll={false} sentryLabel={sentryLabel} theme="dark" wrapInSafeArea>
      {hasFailed ? (
        <Error503 loading={isLoading} onRetryPress={onRetry} />
      ) : (
        <>
          <LoyaltyHeader title={title} />
          <MembersOnly>
            <ScrollView keyboardShouldPersistTaps="handled" onRefresh={onRefresh}>
              {children}
              <Gap height={86} />
            </ScrollView>
          </MembersOnly>
        </>
      )}
    </ScreenWrapper>
  );
}
