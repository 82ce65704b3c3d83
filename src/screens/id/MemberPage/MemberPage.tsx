import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { Gap } from '@/components/ui/Gap/Gap';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { ScrollView } from '@/components/ui/ScrollView/ScrollView';
import { LoyaltyHeader } from '@/screens/id/LoyaltyHeader/LoyaltyHeader';
import { MembersOnly } from './MembersOnly';

type Props = PropsWithChildren<{
  title: string | undefined;
  /** The screen's name in crash reports, as `ScreenWrapper` takes it. */
  sentryLabel: string;
  /** Called when the page is pulled down. */
  onRefresh?: () => unknown;
}>;

/** The frame of a member's screen: the title, and below it the content, which scrolls. */
export const MemberPage = ({ children, onRefresh, sentryLabel, title }: Props) => (
  <ScreenWrapper scroll={false} sentryLabel={sentryLabel} wrapInSafeArea>
    <LoyaltyHeader title={title} />
    <MembersOnly>
      <ScrollView
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        onRefresh={onRefresh}
      >
        {children}
        <Gap height={86} />
      </ScrollView>
    </MembersOnly>
  </ScreenWrapper>
);

// A message in place of the content can take the whole height.
const styles = StyleSheet.create({ content: { flexGrow: 1 } });
