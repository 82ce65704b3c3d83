import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { useQuestion } from './useQuestion';

/** The style of an answer or a like while it is being sent. */
export const SENT = { opacity: 0.4 };

type Look = readonly [answer: StyleProp<ViewStyle>, label: StyleProp<TextStyle>];

/**
 * Returns the styles of the selected answer and its label: those set by editors, or else those of the other answers
 * with contrasting colors. These are the others' two colors swapped, or the default ones.
 */
function getSelectedStyles(own: Look, others: Look, standard: Look): Look {
  // Editors who clear a style leave an empty object.
  if (own.some((style) => Object.keys(style ?? {}).length > 0)) return own;
  const [answer, label] = others;
  const background = StyleSheet.flatten(answer)?.backgroundColor;
  const textColor = StyleSheet.flatten(label)?.color;
  const hasColors = background && textColor && background !== 'transparent';
  const [colors, labelColor] = hasColors ? [{ backgroundColor: textColor }, { color: background }] : standard;
  return [
    [answer, colors],
    [label, labelColor],
  ];
}

type Props = {
  answers: ReturnType<typeof useQuestion>['answers'];
  activeOpacity: number;
  /** The editors' styles for the selected answer and for the others. */
  chosen: Look;
  others: Look;
  /** The block's default styles. */
  standard: Readonly<Record<'answer' | 'answers' | 'chosen', ViewStyle>> &
    Readonly<Record<'chosenLabel' | 'label', TextStyle>>;
};

/** The answers to a question, as buttons. */
export function Answers({ activeOpacity, answers, chosen, others, standard }: Props) {
  const [selectedAnswer, selectedLabel] = getSelectedStyles(chosen, others, [
    standard.chosen,
    standard.chosenLabel,
  ]);
  const [otherAnswer, otherLabel] = others;
  return (
    <View style={standard.answers}>
      {answers.map(({ choose, id, isMarked, isSent, label }) => (
        <Pressable
          // Without a label, TalkBack says "busy" instead of the text after the first press.
          accessibilityLabel={label}
          accessibilityRole="button"
          activeOpacity={activeOpacity}
          aria-busy={isSent}
          aria-selected={isMarked}
          key={id}
          onPress={choose}
          style={[standard.answer, isMarked ? selectedAnswer : otherAnswer, isSent && SENT]}
        >
          <Text style={[standard.label, isMarked ? selectedLabel : otherLabel]}>{label}</Text>
        </Pressable>
      ))}
    </View>
  );
}
