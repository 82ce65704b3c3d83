import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { useQuestion } from './useAnswer';

/** The style of an answer or a like while it is being sent. */
export const SENDING_STYLE = { opacity: 0.4 };

type AnswerStyle = readonly [answer: StyleProp<ViewStyle>, label: StyleProp<TextStyle>];

/**
 * Returns the styles of the selected answer and its label. If editors have set none, these are the styles of the other
 * answers with the text and background colors swapped, or with the default colors.
 */
function getSelectedStyles(
  selected: AnswerStyle,
  otherStyles: AnswerStyle,
  defaults: AnswerStyle,
): AnswerStyle {
  // Editors who clear a style leave an empty object.
  if (selected.some((style) => Object.keys(style ?? {}).length > 0)) return selected;
  const [answer, label] = otherStyles;
  const background = StyleSheet.flatten(answer)?.backgroundColor;
  const textColor = StyleSheet.flatten(label)?.color;
  const hasColors = background && textColor && background !== 'transparent';
  const [colors, labelColor] = hasColors ? [{ backgroundColor: textColor }, { color: background }] : defaults;
  return [
    [answer, colors],
    [label, labelColor],
  ];
}

type Props = {
  answers: ReturnType<typeof useQuestion>['answers'];
  activeOpacity: number;
  /** The editors' styles for the selected answer and for the others. */
  selectedStyles: AnswerStyle;
  otherStyles: AnswerStyle;
  /** The block's default styles. */
  defaultStyles: Readonly<Record<'answer' | 'answers' | 'selected', ViewStyle>> &
    Readonly<Record<'selectedLabel' | 'label', TextStyle>>;
};

/** The answers to a question, as buttons. */
export function Answers({ activeOpacity, answers, selectedStyles, otherStyles, defaultStyles }: Props) {
  const [selectedAnswer, selectedLabel] = getSelectedStyles(selectedStyles, otherStyles, [
    defaultStyles.selected,
    defaultStyles.selectedLabel,
  ]);
  const [otherAnswer, otherLabel] = otherStyles;
  return (
    <View style={defaultStyles.answers}>
      {answers.map(({ select, id, isSelected, isSending, label }) => (
        <Pressable
          // Without a label, TalkBack says "busy" instead of the text after the first press.
          accessibilityLabel={label}
          accessibilityRole="button"
          activeOpacity={activeOpacity}
          aria-busy={isSending}
          aria-selected={isSelected}
          key={id}
          onPress={select}
          style={[
            defaultStyles.answer,
            isSelected ? selectedAnswer : otherAnswer,
            isSending && SENDING_STYLE,
          ]}
        >
          <Text style={[defaultStyles.label, isSelected ? selectedLabel : otherLabel]}>{label}</Text>
        </Pressable>
      ))}
    </View>
  );
}
