/*
 * Draws the content of the icon button: a remove image if the icon is active, otherwise a share
 * icon in the primary text colour, then the label. The state and text come from `labelProps` of
 * `useAppIcon`, so they agree with the button's own props.
 */
import { Image, StyleSheet, View } from 'react-native';
import { ShareIcon } from '@/components/ui/ShareIcon';
import { Text } from '@/components/ui/Text/Text';
import type { TextType } from '@/components/ui/Text/textTypes';
import { assetsImages } from '@/theme/images/assetsImages';
import { usePalette } from '@/theme/styles';
import type { useAppIcon } from './useAppIcon';

type Props = ReturnType<typeof useAppIcon>['labelProps'] & { type: TextType };

/** The label of the button that sets or removes an app icon. */
export function SetIconLabel({ isActive, isFixed, label, type }: Props) {
  const { textPrimary } = usePalette();
  return (
    <View style={[styles.row, isFixed && styles.fixed]}>
      {isActive ? (
        <Image source={assetsImages.removeWhite} style={styles.removeIcon} />
      ) : (
        <ShareIcon color={textPrimary} style={styles.icon} />
      )}
      <Text style={styles.label} type={type}>
        {label}
      </Text>
    </View>
  );
}

/**
 * Only the label may shrink, so a long translation wraps instead of squeezing the share icon.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  fixed: { opacity: 0.75 },
  icon: { flexShrink: 0 },
  removeIcon: { height: 14, width: 14 },
  label: { flexShrink: 1 },
});
