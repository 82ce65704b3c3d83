import { useEffect } from 'react';
import { View } from 'react-native';
import { isShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { LeftCaretIcon } from '@/components/ui/CaretIcons';
import { Divider } from '@/components/ui/Divider';
import { Pressable } from '@/components/ui/Pressable';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { validate } from '@/core/guards/validate';
import { i18n, keys } from '@/i18n/i18n';
import { openInTab } from '@/navigation/navigator/homeTab';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { useRouteParams } from '@/navigation/navigator/useRouteParams';
import { MenuPage } from '@/screens/shop/menu/MenuPage';
import { MenuSearchBar } from '@/screens/shop/search/MenuSearchBar';
import { createStyles, useStyles } from '@/theme/styles';

/** A submenu of the shop. */
export default function ShopCategory() {
  const category = validate(useRouteParams().category, isShopMenuItem);
  // The menu passes the entry as a parameter, which external links lack.
  const isMissing = !category;
  useEffect(() => {
    if (!isMissing) return;
    // After a cold start from a link, the navigator isn't ready until this screen has rendered.
    const timer = setTimeout(() => openInTab({ tabName: 'ShopTab', leafRoute: { name: 'ShopHome' } }));
    return () => clearTimeout(timer);
  }, [isMissing]);
  if (!category) return null;
  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <MenuSearchBar>
        <Divider />
        <Header title={category.title} />
        <Divider />
        <MenuPage category={category} />
      </MenuSearchBar>
    </ScreenWrapper>
  );
}

function Header({ title }: { title: string }) {
  const { palette, styles } = useStyles(stylesFactory);
  const { pop } = useNavigator();
  return (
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
  );
}

const SIDE_WIDTH = 60;

const stylesFactory = createStyles({
  row: { alignItems: 'center', flexDirection: 'row', paddingRight: SIDE_WIDTH },
  back: { height: 40, justifyContent: 'center', paddingLeft: 20, width: SIDE_WIDTH },
  title: { flex: 1, textAlign: 'center' },
});
