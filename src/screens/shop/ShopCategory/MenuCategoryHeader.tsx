import { View } from 'react-native';
import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { LeftCaretIcon } from '@/components/ui/CaretIcons';
import { Divider } from '@/components/ui/Divider';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { createStyles, useStyles } from '@/theme/styles';

/** The header of a submenu: a back button and the title of the parent entry. */
export function MenuCategoryHeader({ category: { title } }: { category: Pick<ShopMenuItem, 'title'> }) {
  const { palette, styles } = useStyles(stylesFactory);
  const { pop } = useNavigator();
  return (
    <>
      <Divider />
      <View style={styles.row}>
        <Pressable
          accessibilityLabel={i18n.string(keys.accessibility.goBackBtn)}
          accessibilityRole="button"
          onPress={pop}
          style={styles.back}
        >
          <LeftCaretIcon color={palette.black} height={10} width={10} />
        </Pressable>
        <Text
          accessibilityRole="header"
          letterSpacing={2}
          numberOfLines={1}
          style={styles.title}
          type="proxima-xs"
        >
          {title}
        </Text>
      </View>
      <Divider />
    </>
  );
}

const SIDE_WIDTH = 60;

const stylesFactory = createStyles({
  row: { alignItems: 'center', flexDirection: 'row', paddingRight: SIDE_WIDTH },
  back: { height: 40, justifyContent: 'center', paddingLeft: 20, width: SIDE_WIDTH },
  title: { flex: 1, textAlign: 'center' },
});
