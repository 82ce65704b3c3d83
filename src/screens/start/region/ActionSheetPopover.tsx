import { Glass } from '@platform/media/glass';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Gap } from '@/components/ui/Gap/Gap';
import { Modal } from '@/components/ui/Modal/Modal';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { createStyles, useStyles } from '@/theme/styles';
import { getPopoverLayout } from './getPopoverLayout';
import type { AnchorRect } from './measureAnchor';

export type PopoverAction = { id: string; title: string; style?: 'destructive'; textColor?: string };

type Props = {
  actions: readonly PopoverAction[];
  /** The anchor of the card. Without it the card is centered. */
  anchorRect?: AnchorRect;
  title?: string;
  subtitle?: string;
  selectedId?: string;
  selectedColor?: string;
  cancelLabel?: string;
  hideBackdropDim?: boolean;
  visible: boolean;
  onClose: () => void;
  /** Doesn't close the card: the parent has to hide it. */
  onSelect: (action: PopoverAction) => void;
  style?: StyleProp<ViewStyle>;
};

const RED = '#d22424';

/** A card of choices over the screen. */
export function ActionSheetPopover({ hideBackdropDim = false, onClose, visible, ...card }: Props) {
  const { styles } = useStyles(stylesFactory);
  return (
    <Modal
      accessibilityLabel={card.subtitle ?? card.title}
      animationType="fade"
      navigationBarTranslucent
      onRequestClose={onClose}
      statusBarTranslucent
      transparent
      visible={visible}
    >
      {/* Comes first, since browsers focus the first focusable element of a window. */}
      <Card onClose={onClose} {...card} />
      <Pressable
        accessible={false}
        activeOpacity={1}
        onPress={onClose}
        style={[StyleSheet.absoluteFill, !hideBackdropDim && styles.dim]}
        testID="popover-backdrop"
      />
    </Modal>
  );
}

function Card({
  actions,
  anchorRect,
  cancelLabel,
  onClose,
  onSelect,
  selectedColor = RED,
  selectedId,
  style,
  subtitle,
  title,
}: Omit<Props, 'visible'>) {
  const { screenHeight, screenWidth } = useScreenDimensions();
  const { palette, styles } = useStyles(stylesFactory);
  const getColor = ({ id, style: kind, textColor }: PopoverAction) => {
    if (id === selectedId) return selectedColor;
    return kind === 'destructive' ? RED : (textColor ?? palette.black);
  };
  return (
    <View
      // Presses between the choices don't close the card.
      onStartShouldSetResponder={() => true}
      style={[styles.card, getPopoverLayout(screenWidth, screenHeight, anchorRect), style]}
    >
      <Glass fallbackColor="#c6c3c3" tint="rgba(205, 202, 202, 0.72)" />
      {title && (
        <Text accessibilityRole="header" style={[styles.heading, styles.title]} type="system-md">
          {title}
        </Text>
      )}
      {subtitle && (
        <>
          <Gap height={10} />
          <Text style={styles.heading} type="system-md">
            {subtitle}
          </Text>
        </>
      )}
      <ScrollView
        bounces={false}
        contentContainerStyle={styles.choices}
        overScrollMode="never"
        style={styles.list}
      >
        {actions.map((action) => (
          <Choice
            color={getColor(action)}
            isSelected={action.id === selectedId}
            key={action.id}
            onPress={() => onSelect(action)}
            title={action.title}
          />
        ))}
      </ScrollView>
      {cancelLabel && (
        <>
          <Gap height={10} />
          <Choice color={palette.black} onPress={onClose} title={cancelLabel} />
        </>
      )}
    </View>
  );
}

type ChoiceProps = { color: string; isSelected?: boolean; onPress: () => void; title: string };

function Choice({ color, isSelected, onPress, title }: ChoiceProps) {
  const { styles } = useStyles(stylesFactory);
  return (
    <Pressable accessibilityRole="button" aria-selected={isSelected} onPress={onPress} style={styles.choice}>
      <Text color={color} style={styles.choiceText} type="system-md">
        {title}
      </Text>
    </Pressable>
  );
}

const stylesFactory = createStyles(({ black }) => ({
  dim: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  card: {
    borderColor: 'rgba(255, 255, 255, 0.5)',
    borderRadius: 34,
    borderWidth: 1,
    overflow: 'hidden',
    padding: 13,
    position: 'absolute',
    zIndex: 1,
  },
  heading: { color: black, fontSize: 17, lineHeight: 22, paddingHorizontal: 13 },
  title: { fontWeight: '700', paddingTop: 13 },
  list: { flexGrow: 0, marginTop: 26 },
  choices: { gap: 10 },
  choice: {
    alignItems: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.8)',
    borderColor: 'rgba(255, 255, 255, 0.6)',
    borderRadius: 50,
    borderWidth: 1,
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 16,
  },
  choiceText: { fontSize: 17, fontWeight: '500', lineHeight: 22 },
}));
