import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { textBoxStyle } from '@framework/engagement/blocks/fields';
import { fieldsOf } from '@framework/guards/readers';
import { readTextStyle } from '@framework/guards/viewProps';
import { Text } from '@platform/media/text';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Answers } from './Answers';
import { question, useQuestion } from './useAnswer';

/** A panel with a question and its answers, one below the other. */
export const InteractiveQuiz = defineBlock(
  {
    questionData: question,
    styles: fieldsOf({
      quizContainerStyles: textBoxStyle,
      headerStyles: textBoxStyle,
      headerTextStyles: readTextStyle,
      answerButtonStylesActive: textBoxStyle,
      answerButtonStylesIdle: textBoxStyle,
      answerStylesTextActive: readTextStyle,
      answerStylesTextIdle: readTextStyle,
    }),
  },
  memo(function InteractiveQuiz({ styles: customStyles = {}, ...record }) {
    const { answers, questionLabel } = useQuestion(record, 'quiz-clicked');
    return (
      <View aria-label={record.accessibilityLabel} style={[styles.quiz, customStyles.quizContainerStyles]}>
        <View style={[styles.header, customStyles.headerStyles]}>
          <Text style={[styles.question, customStyles.headerTextStyles]}>{questionLabel}</Text>
        </View>
        <Answers
          activeOpacity={0.8}
          answers={answers}
          selectedStyles={[customStyles.answerButtonStylesActive, customStyles.answerStylesTextActive]}
          otherStyles={[customStyles.answerButtonStylesIdle, customStyles.answerStylesTextIdle]}
          defaultStyles={styles}
        />
      </View>
    );
  }),
);

const styles = StyleSheet.create({
  answer: {
    alignItems: 'center',
    borderColor: '#ddd',
    borderRadius: 999,
    borderWidth: 1,
    justifyContent: 'center',
    minHeight: 40,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  answers: { gap: 8, padding: 16 },
  selected: { backgroundColor: '#262727', borderColor: '#262727' },
  selectedLabel: { color: '#fff' },
  header: { alignItems: 'center', justifyContent: 'center', minHeight: 40 },
  label: {
    color: '#000',
    fontSize: 14,
    fontWeight: '500',
    letterSpacing: 0.1,
    lineHeight: 16,
    textAlign: 'center',
  },
  question: { fontSize: 14, letterSpacing: 0.1, textAlign: 'center' },
  quiz: { alignSelf: 'center', backgroundColor: '#fff', borderRadius: 4, overflow: 'hidden', width: '83%' },
});
