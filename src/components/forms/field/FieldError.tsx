import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { createStyles, useStyles } from '@/theme/styles';

type Props = {
  /** For the field, which the message describes. */
  id: string;
  /** The name of the field. */
  name?: string;
  /** Missing while the field has no fault. */
  message?: string;
  icon: ReactNode;
  style?: StyleProp<ViewStyle>;
  messageStyle?: StyleProp<TextStyle>;
};

/** The message about a fault, below its field. Screen readers read it when it appears. */
export function FieldError({ icon, id, message, messageStyle, name = '', style }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  return (
    // The view is always there, since screen readers only notice changes inside an existing view.
    <View aria-live="polite" id={id} style={message && styles.tucked}>
      {message && (
        <View style={[styles.row, style]}>
          {icon}
          {/* A message such as "is required" does not tell a screen reader what it is about. */}
          {!message.startsWith(name) && <Text style={styles.unseen}>{`${name}:`}</Text>}
          <Text color={palette.textError} style={[styles.message, messageStyle]} type="georgia-xs">
            {message}
          </Text>
        </View>
      )}
    </View>
  );
}

const stylesFactory = createStyles({
  // Uses most of the space between two fields, so that the fields below hardly move when a message appears.
  tucked: { marginBottom: -12 },
  row: { alignItems: 'flex-start', flexDirection: 'row', marginTop: 7 },
  message: { flexShrink: 1 },
  unseen: { height: 1, overflow: 'hidden', position: 'absolute', width: 1 },
});
