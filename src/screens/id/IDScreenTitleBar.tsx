import { use } from 'react';
import { View } from 'react-native';
import { useTierTextColor } from '@/backend/loyalty/tiers/useTierTextColor';
import { DownCaretIcon, LeftCaretIcon, UpCaretIcon } from '@/components/ui/CaretIcons';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { showModal } from '@/navigation/modals/showModal';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { ID_SCREEN, IDContext } from '@/screens/id/AccountHome/IDContext';
import { InfoIcon } from '@/screens/id/icons';
import { LoyaltyInfoModal } from '@/screens/web/CorlaWebView/CorlaWebViewModal';
import { createStyles, useStyles } from '@/theme/styles';

type Props = {
  title: string;
  /** Whether the back button closes the screen. In the member's home it returns to the tabs. */
  screenBack?: boolean;
  /** By default, a press on the title scrolls the member's home to the top. */
  onTitlePress?: () => void;
  /** Whether the menu below the title is open. Undefined for a title without a menu. */
  isMenuOpen?: boolean;
};

/** The bar above a member's list: a back button, the title, and a button that explains the list. */
export function IDScreenTitleBar({ isMenuOpen, onTitlePress, screenBack = false, title }: Props) {
  const { styles } = useStyles(stylesFactory);
  const tierColor = useTierTextColor();
  const { pop } = useNavigator();
  const { activeScreen, scrollToTop, setActiveScreen } = use(IDContext);
  const hasMenu = isMenuOpen !== undefined;
  const Caret = isMenuOpen ? UpCaretIcon : DownCaretIcon;
  return (
    <View style={styles.bar}>
      <Pressable
        accessibilityLabel={i18n.string(keys.id_v2.buttons.back)}
        accessibilityRole="button"
        hitSlop={HIT_SLOP}
        onPress={() => (screenBack ? pop() : setActiveScreen(ID_SCREEN.loyalty))}
        style={styles.side}
      >
        <LeftCaretIcon color={tierColor} height={16} width={9} />
      </Pressable>
      <Pressable
        accessibilityLabel={title}
        accessibilityRole={hasMenu ? 'menu' : 'button'}
        // Hidden until the title is known, since screen readers would announce a button without a name.
        accessible={title !== ''}
        aria-expanded={isMenuOpen}
        onPress={onTitlePress ?? scrollToTop}
        style={styles.middle}
      >
        <Text
          adjustsFontSizeToFit
          color={tierColor}
          fontSize={10.5}
          letterSpacing={2}
          numberOfLines={2}
          style={styles.title}
          textAlign="center"
          type="proxima-bold-2xs"
        >
          {title}
        </Text>
        {hasMenu && <Caret color={tierColor} height={9} width={9} />}
      </Pressable>
      <Pressable
        accessibilityLabel={i18n.string(keys.id_v2.settings.links.loyaltyFaq)}
        accessibilityRole="button"
        hitSlop={HIT_SLOP}
        onPress={() => void showModal(LoyaltyInfoModal, { source: activeScreen }).catch(logError)}
        style={[styles.side, styles.end]}
      >
        <InfoIcon color={tierColor} height={19} width={19} />
      </Pressable>
    </View>
  );
}

const stylesFactory = createStyles(({ bordersLight, systemBackgroundPrimary }) => ({
  bar: {
    alignItems: 'center',
    backgroundColor: systemBackgroundPrimary,
    borderBottomWidth: 1,
    borderColor: bordersLight,
    flexDirection: 'row',
    height: 42,
    paddingHorizontal: 20,
  },
  side: { justifyContent: 'center', width: 40 },
  end: { alignItems: 'flex-end' },
  middle: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 12, justifyContent: 'center' },
  title: { flexShrink: 1 },
}));
