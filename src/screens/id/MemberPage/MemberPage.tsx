import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { Gap } from '@/components/ui/Gap';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { ScrollView } from '@/components/ui/ScrollView/ScrollView';
import { LoyaltyHeader } from '@/screens/id/LoyaltyHeader/LoyaltyHeader';
import { MembersOnly } from './MembersOnly';

type Props = PropsWithChildren<{
  title: string | undefined;
  /** Called on pull-to-refresh. */
  onRefresh?: () => unknown;
}>;

/** The layout of a member's screen: a title above scrollable content. */
export const MemberPage = ({ children, onRefresh, title }: Props) => (
  <ScreenWrapper scroll={false} wrapInSafeArea>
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

// Lets a message that replaces the content fill the height.
const styles = StyleSheet.create({ content: { flexGrow: 1 } });
