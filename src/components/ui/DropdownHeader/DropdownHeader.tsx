import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { DownCaretIcon, LeftCaretIcon, UpCaretIcon } from '@/components/ui/CaretIcons';
import { Divider } from '@/components/ui/Divider';
import { Gap } from '@/components/ui/Gap';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';
import { type DropdownItem, DropdownMenu, useMenuOverflow } from './DropdownMenu';

type Props = {
  title: string;
  /** Renders the title instead of the usual text. */
  renderTitle?: (header: { title: string }) => ReactNode;
  onBackPress: () => void;
  /** The menu under the title. */
  items?: readonly DropdownItem[];
  /** Whether the menu is open. If set, the caller controls the menu, and the two functions below request changes. */
  isDropdownExpanded?: boolean;
  onToggleDropdown?: () => void;
  onCloseDropdown?: () => void;
  /** Called for a press on a title without a menu. */
  onTitlePress?: () => void;
  dropdownAccessibilityLabel?: string;
  rightActionIcon?: ReactNode;
  rightActionOnPress?: () => void;
  rightActionAccessibilityLabel?: string;
};

/** A header with a back button, a title that can open a menu, and one action. For screens without the app's header. */
export function DropdownHeader({
  dropdownAccessibilityLabel,
  isDropdownExpanded,
  items = [],
  onBackPress,
  onCloseDropdown,
  onTitlePress,
  onToggleDropdown,
  renderTitle,
  rightActionAccessibilityLabel,
  rightActionIcon,
  rightActionOnPress,
  title,
}: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const [isLocallyExpanded, setLocallyExpanded] = useState(false);
  const expanded = isDropdownExpanded ?? isLocallyExpanded;
  const hasDropdownItems = items.length > 0;
  const isOpen = hasDropdownItems && expanded;

  const toggle = onToggleDropdown ?? (() => setLocallyExpanded(!isLocallyExpanded));
  const close = onCloseDropdown ?? (() => setLocallyExpanded(false));
  const Caret = expanded ? UpCaretIcon : DownCaretIcon;
  const menuOverflow = useMenuOverflow(isOpen);

  return (
    <View style={[styles.header, menuOverflow]}>
      <Divider />
      <View style={styles.row}>
        <Pressable
          accessibilityLabel={i18n.string(keys.accessibility.goBackBtn)}
          accessibilityRole="button"
          onPress={onBackPress}
          style={styles.side}
        >
          <LeftCaretIcon color={palette.iconStrokeSelected} height={15} width={10} />
        </Pressable>
        <Pressable
          accessibilityLabel={dropdownAccessibilityLabel}
          accessibilityRole={hasDropdownItems || onTitlePress ? 'button' : 'header'}
          // Before the title is known, a screen reader would find a button without a name.
          accessible={title !== ''}
          aria-expanded={hasDropdownItems ? expanded : undefined}
          details={dropdownAccessibilityLabel ? [title] : undefined}
          disabled={!hasDropdownItems && !onTitlePress}
          onPress={hasDropdownItems ? toggle : onTitlePress}
          style={styles.titleButton}
        >
          {hasDropdownItems && <Gap width={21} />}
          {renderTitle ? (
            renderTitle({ title })
          ) : (
            <Text
              adjustsFontSizeToFit
              numberOfLines={2}
              style={styles.title}
              textAlign="center"
              type="proxima-bold-2xs"
            >
              {title}
            </Text>
          )}
          {hasDropdownItems && (
            <Caret color={palette.iconStrokeSelected} height={9} style={styles.caret} width={9} />
          )}
        </Pressable>
        {rightActionIcon ? (
          <Pressable
            accessibilityLabel={rightActionAccessibilityLabel}
            accessibilityRole="imagebutton"
            disabled={!rightActionOnPress}
            onPress={rightActionOnPress}
            style={styles.side}
          >
            {rightActionIcon}
          </Pressable>
        ) : (
          <Gap width={SIDE_BUTTON_WIDTH} />
        )}
      </View>
      {hasDropdownItems && <DropdownMenu isOpen={isOpen} items={items} onClose={close} />}
      <Divider />
    </View>
  );
}

/** The width that is reserved for a missing action. */
const SIDE_BUTTON_WIDTH = 46;

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  // The menu covers the screen below.
  header: { zIndex: 1 },
  row: {
    alignItems: 'center',
    backgroundColor: systemBackgroundPrimary,
    flexDirection: 'row',
    height: 40,
    zIndex: 1,
  },
  side: { alignItems: 'center', height: '100%', justifyContent: 'center', paddingHorizontal: 20 },
  titleButton: {
    alignItems: 'center',
    flex: 1,
    flexDirection: 'row',
    height: '100%',
    justifyContent: 'center',
  },
  title: { flexShrink: 1 },
  caret: { marginLeft: 12 },
}));
