import { useInertUnless } from '@platform/controls/useInertUnless';
import { useEffect, useState } from 'react';
import { Animated, ScrollView, View } from 'react-native';
import { Divider } from '@/components/ui/Divider';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { createStyles, useStyles } from '@/theme/styles';

export type DropdownItem = { key: string; title: string; onPress: () => void };

type Props = { isOpen: boolean; items: readonly DropdownItem[]; onClose: () => void };

const ANIMATION_MS = 350;
const SLIDE_DISTANCE = 20;
/** The part of the screen that the menu never covers. */
const UNCOVERED_HEIGHT = 110;

/**
 * Returns the style for a menu's parent views. Android can't scroll content outside of its parents' bounds, so they
 * grow with the open menu. The negative margin preserves the layout.
 */
export function useMenuOverflow(isOpen: boolean) {
  const { visibleHeight } = useScreenDimensions();
  return isOpen && { marginBottom: -visibleHeight, paddingBottom: visibleHeight };
}

/** The menu below a header. It covers the screen, and a touch outside closes it. */
export function DropdownMenu({ isOpen, items, onClose }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { visibleHeight } = useScreenDimensions();
  const [progress] = useState(() => new Animated.Value(Number(isOpen)));
  const [wasOpened, setWasOpened] = useState(isOpen);
  if (isOpen && !wasOpened) setWasOpened(true);
  const accessibilityProps = useInertUnless(isOpen);
  const menuOverflow = useMenuOverflow(isOpen);

  useEffect(() => {
    Animated.timing(progress, {
      duration: ANIMATION_MS,
      toValue: Number(isOpen),
      useNativeDriver: true,
    }).start();
  }, [isOpen, progress]);

  // Most menus are never opened.
  if (!wasOpened) return null;
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-SLIDE_DISTANCE, 0] });
  return (
    <View style={menuOverflow}>
      <Animated.View
        {...accessibilityProps}
        pointerEvents={isOpen ? 'auto' : 'none'}
        style={[styles.menu, { opacity: progress, transform: [{ translateY }] }]}
      >
        <Pressable
          activeOpacity={1}
          aria-hidden
          focusable={false}
          onPress={onClose}
          style={[styles.outside, { height: visibleHeight }]}
        />
        <ScrollView role="menu" style={[styles.panel, { maxHeight: visibleHeight - UNCOVERED_HEIGHT }]}>
          {items.map(({ key, onPress, title }, index) => (
            <View key={key}>
              {index > 0 && <Divider style={styles.divider} />}
              <Pressable
                accessibilityLabel={title}
                accessibilityRole="menuitem"
                onPress={() => {
                  onPress();
                  onClose();
                }}
                style={styles.item}
              >
                <Text numberOfLines={1} type="proxima-regular-xs">
                  {title}
                </Text>
              </Pressable>
            </View>
          ))}
        </ScrollView>
        <Divider style={styles.edge} />
      </Animated.View>
    </View>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  // No `bottom` here: limited to the height of its parent, the list would have no height on a phone.
  menu: { left: 0, position: 'absolute', right: 0, top: 0 },
  outside: { left: 0, position: 'absolute', right: 0, top: 0 },
  panel: { backgroundColor: systemBackgroundPrimary, flexGrow: 0 },
  divider: { marginHorizontal: 20 },
  item: { height: 40, justifyContent: 'center', paddingHorizontal: 20 },
  edge: { boxShadow: '0 4px 8px rgba(0, 0, 0, 0.2)' },
}));
