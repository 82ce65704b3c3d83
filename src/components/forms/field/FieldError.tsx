import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { createStyles, useStyles } from '@/theme/styles';

type Props = {
  /** Nothing for a field without fault. */
  message?: string;
  icon: ReactNode;
  style?: StyleProp<ViewStyle>;
  messageStyle?: StyleProp<TextStyle>;
};

/** What is wrong with a field, below it. It is read out when it comes. */
export function FieldError({ icon, message, messageStyle, style }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  return (
    // The view is there from the start: readers tell of what changes in it.
    <View aria-live="polite" style={message && styles.tucked}>
      {message && (
        <View style={[styles.row, style]}>
          {icon}
          <Text color={palette.textError} style={[styles.message, messageStyle]} type="georgia-xs">
            {message}
          </Text>
        </View>
      )}
    </View>
  );
}

const stylesFactory = createStyles({
  // Most of a line fits between two fields: what lies below hardly moves under the finger that has just left the field.
  tucked: { marginBottom: -12 },
  row: { alignItems: 'flex-start', flexDirection: 'row', marginTop: 7 },
  message: { flexShrink: 1 },
});
