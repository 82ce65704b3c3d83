/*
 * Shows a list of strings as a modal sheet and passes the pressed one back to the code that opened
 * it. The header's close control calls the same `resolve` without a value, so callers have to
 * expect undefined as well as a string.
 */
import { Pressable, View } from 'react-native';
import { ModalHeader } from '@/components/ui/ModalHeader/ModalHeader';
import { Text } from '@/components/ui/Text/Text';
import { type ModalControls, makeModal } from '@/navigation/modals';
import { createStyles, useStyles } from '@/theme/styles';

/**
 * A choice is its own label, key and result, so the strings have to be distinct. An empty list
 * leaves just the header.
 */
type Props = ModalControls<string> & { title: string; choices: readonly string[] };

/** A sheet that settles with the choice that was pressed, or with nothing when it is closed. */
export const ChoiceSheet = makeModal(({ title, choices, resolve }: Props) => {
  const { styles } = useStyles(stylesFactory);
  return (
    <View style={styles.sheet}>
      <ModalHeader onClose={() => resolve()} title={title} />
      {choices.map((choice) => (
        <Pressable
          accessibilityRole="button"
          key={choice}
          onPress={() => resolve(choice)}
          style={styles.choice}
        >
          <Text type="proxima-regular-md">{choice}</Text>
        </Pressable>
      ))}
    </View>
  );
});

/**
 * The border is on top of a choice, which also sets the first one off from the header.
 */
const stylesFactory = createStyles(({ separatorPrimary, systemBackgroundPrimary }) => ({
  sheet: { backgroundColor: systemBackgroundPrimary, flex: 1 },
  choice: { borderColor: separatorPrimary, borderTopWidth: 1, marginHorizontal: 24, paddingVertical: 18 },
}));
