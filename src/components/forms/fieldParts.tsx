import type { Focusable } from '@platform/controls/fieldHints.types';
import { type ReactNode, type Ref, type RefCallback, useCallback, useImperativeHandle, useRef } from 'react';
import { type NativeMethods, type StyleProp, type TextStyle, View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import type { Palette } from '@/theme/palettes';
import { createStyles, useStyles } from '@/theme/styles';

/* The parts that text fields and pickers have in common. */

/** The part of a field's element that its form needs: its position, and its focus. */
export type FieldElement = Focusable & Pick<NativeMethods, 'measureLayout'>;

/** Combines the refs of a field's view and of the system's control in it. */
export function useFieldRef(ref?: Ref<FieldElement>) {
  const field = useRef<View>(null);
  const focusable = useRef<Focusable>(null);
  const control: RefCallback<Focusable> = useCallback((element) => {
    focusable.current = element;
  }, []);
  useImperativeHandle(ref, () => ({
    focus: () => focusable.current?.focus(),
    measureLayout: (...args) => field.current?.measureLayout(...args),
  }));
  return { control, field };
}

type TitleProps = {
  title: string;
  /** The mark before the title of a required field. */
  mark?: string;
  hasError?: boolean;
};

/** The title above a field. */
export function FieldTitle({ hasError, mark, title }: TitleProps) {
  const { palette, styles } = useStyles(stylesFactory);
  const textProps = {
    color: hasError ? palette.textError : palette.textPrimary,
    type: 'georgia-xs',
  } as const;
  return (
    // Hidden from screen readers, which read the title as the field's name.
    <View aria-hidden style={styles.titleRow}>
      {mark && <Text {...textProps}>{mark}</Text>}
      <Text {...textProps} style={styles.title}>
        {title}
      </Text>
    </View>
  );
}

type ErrorProps = {
  /** The message's id, for the field's description. */
  id: string;
  name?: string;
  /** Undefined while the field is valid. */
  message?: string;
  icon: ReactNode;
  messageStyle?: StyleProp<TextStyle>;
};

/** The error message below a field. Screen readers announce it when it appears. */
export function FieldError({ icon, id, message, messageStyle, name = '' }: ErrorProps) {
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
  titleRow: { flexDirection: 'row', gap: 3, marginBottom: 8 },
  title: { flexShrink: 1 },
  // Uses most of the space between two fields, so that the fields below hardly move when a message appears.
  withMessage: { marginBottom: -12 },
  row: { alignItems: 'flex-start', flexDirection: 'row', marginTop: 7 },
  message: { flexShrink: 1 },
  visuallyHidden: { height: 1, overflow: 'hidden', position: 'absolute', width: 1 },
});

/** A wider border reduces the padding, so that the content doesn't move. */
const getBorder = (borderWidth: number) => ({ borderWidth, paddingHorizontal: 20 - borderWidth });

/** Returns the styles of a field's box: normal, focused, and with an error. */
export const getBoxStyles = ({ bordersInactive, systemBackgroundPrimary, textError }: Palette) => ({
  box: {
    ...getBorder(1),
    backgroundColor: systemBackgroundPrimary,
    borderColor: bordersInactive,
    height: 55,
  },
  thickBox: getBorder(2),
  invalid: { borderColor: textError },
});
