import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { Gap } from '@/components/ui/Gap';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { ScrollView } from '@/components/ui/ScrollView/ScrollView';
import { Text } from '@/components/ui/Text/Text';
import { BackButton } from '@/navigation/BackButton';
import { fonts } from '@/theme/fonts';
import { createStyles, useStyles } from '@/theme/styles';
import { MembersOnly } from './MembersOnly';

type Props = PropsWithChildren<{
  title: string | undefined;
  /** Called on pull-to-refresh. */
  onRefresh?: () => unknown;
}>;

/** The layout of a member's screen: a title above scrollable content. */
export function MemberPage({ children, onRefresh, title }: Props) {
  const { styles } = useStyles(stylesFactory);
  return (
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
}

/** The header of members' screens, which have no navigator header: a back button and a large title. */
export function LoyaltyHeader({ title }: { title?: string }) {
  const { styles, theme } = useStyles(stylesFactory);
  return (
    <View style={styles.row}>
      <BackButton isOnDark={theme === 'dark'} />
      <Text accessibilityRole="header" numberOfLines={2} style={styles.title} textBreakStrategy="simple">
        {title}
      </Text>
    </View>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary, textPrimary }) => ({
  // Lets a message that replaces the content fill the height.
  content: { flexGrow: 1 },
  row: {
    alignItems: 'center',
    backgroundColor: systemBackgroundPrimary,
    flexDirection: 'row',
    paddingBottom: 12,
    paddingRight: 20,
    paddingTop: 20,
  },
  title: {
    color: textPrimary,
    flex: 1,
    fontFamily: fonts.primary,
    fontSize: 24,
    letterSpacing: 0.5,
    lineHeight: 27,
    marginLeft: 4,
  },
}));
