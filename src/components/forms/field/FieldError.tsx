import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { createStyles, useStyles } from '@/theme/styles';

type Props = {
  /** The message's id, for the field's description. */
  id: string;
  name?: string;
  /** Undefined while the field is valid. */
  message?: string;
  icon: ReactNode;
  messageStyle?: StyleProp<TextStyle>;
};

/** The error message below a field. Screen readers announce it when it appears. */
export function FieldError({ icon, id, message, messageStyle, name = '' }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  return (
    // Always rendered, since screen readers only notice changes inside an existing view.
    <View aria-live="polite" id={id} style={message && styles.withMessage}>
      {message && (
        <View style={styles.row}>
          {icon}
          {/* To a screen reader, "is required" alone would have no subject. */}
          {!message.startsWith(name) && <Text style={styles.visuallyHidden}>{`${name}:`}</Text>}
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
  withMessage: { marginBottom: -12 },
  row: { alignItems: 'flex-start', flexDirection: 'row', marginTop: 7 },
  message: { flexShrink: 1 },
  visuallyHidden: { height: 1, overflow: 'hidden', position: 'absolute', width: 1 },
});
