import { View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { BackButton } from '@/navigation/BackButton';
import { fonts } from '@/theme/fonts';
import { createStyles, useStyles } from '@/theme/styles';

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
