import { View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { createStyles, useStyles } from '@/theme/styles';

type Props = {
  title: string;
  /** The mark before the title of a required field. */
  mark?: string;
  hasError?: boolean;
};

/** The title above a field. */
export function FieldTitle({ hasError, mark, title }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const textProps = {
    color: hasError ? palette.textError : palette.textPrimary,
    type: 'georgia-xs',
  } as const;
  return (
    // Hidden from screen readers, which read the title as the field's name.
    <View aria-hidden style={styles.row}>
      {mark && <Text {...textProps}>{mark}</Text>}
      <Text {...textProps} style={styles.title}>
        {title}
      </Text>
    </View>
  );
}

const stylesFactory = createStyles({
  row: { flexDirection: 'row', gap: 3, marginBottom: 8 },
  title: { flexShrink: 1 },
});
