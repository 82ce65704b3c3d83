import { View } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';
import { ID_TAB } from './IDContext';

type Props = { selectedIDTab: ID_TAB; setSelectedIDTab: (tab: ID_TAB) => void };

export function IDTabBar({ selectedIDTab, setSelectedIDTab }: Props) {
  const { styles } = useStyles(stylesFactory);
  return (
    <View accessibilityRole="tablist" style={styles.row}>
      {Object.values(ID_TAB).map((tab) => {
        const isSelected = tab === selectedIDTab;
        const title = i18n.string(keys.id.tabs[tab]);
        return (
          <Pressable
            accessibilityLabel={title}
            accessibilityRole="tab"
            aria-selected={isSelected}
            key={tab}
            onPress={() => setSelectedIDTab(tab)}
            style={styles.tab}
          >
            <Text
              fontWeight="500"
              maxFontSizeMultiplier={1.3}
              style={[styles.title, isSelected && styles.selected]}
              textTransform="uppercase"
              type="base-sm"
            >
              {title}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const stylesFactory = createStyles(
  ({ bordersLight, systemBackgroundPrimary, textPrimary, textSecondary }) => ({
    row: {
      backgroundColor: systemBackgroundPrimary,
      borderBottomWidth: 1,
      borderColor: bordersLight,
      flexDirection: 'row',
    },
    tab: { alignItems: 'center', flex: 1, height: 48, justifyContent: 'center' },
    title: { borderBottomWidth: 1, borderColor: 'transparent', color: textSecondary },
    selected: { borderColor: '#FFFFFF', color: textPrimary },
  }),
);
