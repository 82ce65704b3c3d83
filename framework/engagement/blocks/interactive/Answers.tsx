import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { useQuestion } from './useQuestion';

/** Added to an answer or a like that the service has not taken yet. */
export const SENT = { opacity: 0.4 };

type Look = readonly [answer: StyleProp<ViewStyle>, label: StyleProp<TextStyle>];

/**
 * The styles of the answer that was selected, and of its label: the editors' own, or else those of the other answers in
 * colors that set it apart. These are the standard ones, or the editors' two colors exchanged.
 */
function getSelectedLook(own: Look, others: Look, standard: Look): Look {
  // Editors who clear a style leave an empty record.
  if (own.some((style) => Object.keys(style ?? {}).length > 0)) return own;
  const [answer, label] = others;
  const background = StyleSheet.flatten(answer)?.backgroundColor;
  const ink = StyleSheet.flatten(label)?.color;
  const hasColours = background && ink && background !== 'transparent';
  const [colours, inkColour] = hasColours ? [{ backgroundColor: ink }, { color: background }] : standard;
  return [
    [answer, colours],
    [label, inkColour],
  ];
}

type Props = {
  answers: ReturnType<typeof useQuestion>['answers'];
  activeOpacity: number;
  /** The editors' styles of the answer that was selected, and of the others. */
  chosen: Look;
  others: Look;
  /** The styles that the block has by itself. */
  standard: Readonly<Record<'answer' | 'answers' | 'chosen', ViewStyle>> &
    Readonly<Record<'chosenLabel' | 'label', TextStyle>>;
};

/** The answers to a question, which are pressed to choose one. */
export function Answers({ activeOpacity, answers, chosen, others, standard }: Props) {
  const [selectedAnswer, selectedLabel] = getSelectedLook(chosen, others, [
    standard.chosen,
    standard.chosenLabel,
  ]);
  const [otherAnswer, otherLabel] = others;
  return (
    <View style={standard.answers}>
      {answers.map(({ choose, id, isChosen, isSent, label }) => (
        <Pressable
          // Without a label, Android's screen reader says "busy" in place of the text, from the first press on.
          accessibilityLabel={label}
          accessibilityRole="button"
          activeOpacity={activeOpacity}
          aria-busy={isSent}
          aria-selected={isChosen}
          key={id}
          onPress={choose}
          style={[standard.answer, isChosen ? selectedAnswer : otherAnswer, isSent && SENT]}
        >
          <Text style={[standard.label, isChosen ? selectedLabel : otherLabel]}>{label}</Text>
        </Pressable>
      ))}
    </View>
  );
}
