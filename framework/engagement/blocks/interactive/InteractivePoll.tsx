import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { textBoxStyle } from '@framework/engagement/blocks/fields';
import { fieldsOf } from '@framework/guards/readers';
import { readTextStyle } from '@framework/guards/viewProps';
import { Text } from '@platform/media/text';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Answers } from './Answers';
import { question, useQuestion } from './useAnswer';

/** A question with its answers side by side. */
export const InteractivePoll = defineBlock(
  {
    questionData: question,
    styles: fieldsOf({
      questionStyles: readTextStyle,
      answerStylesActive: textBoxStyle,
      answerStylesIdle: textBoxStyle,
      answerStylesTextActive: readTextStyle,
      answerStylesTextIdle: readTextStyle,
    }),
  },
  memo(function InteractivePoll({ styles: customStyles = {}, ...record }) {
    const { answers, questionLabel } = useQuestion(record, 'poll-clicked');
    return (
      <View aria-label={record.accessibilityLabel} style={styles.poll}>
        <Text style={[styles.question, customStyles.questionStyles]}>{questionLabel}</Text>
        <Answers
          activeOpacity={1}
          answers={answers}
          selectedStyles={[customStyles.answerStylesActive, customStyles.answerStylesTextActive]}
          otherStyles={[customStyles.answerStylesIdle, customStyles.answerStylesTextIdle]}
          defaultStyles={styles}
        />
      </View>
    );
  }),
);

const styles = StyleSheet.create({
  answer: {
    alignItems: 'center',
    backgroundColor: '#262727',
    borderRadius: 2,
    flexBasis: '49%',
    flexShrink: 1,
    justifyContent: 'center',
    minHeight: 32,
    paddingHorizontal: 4,
    paddingVertical: 6,
  },
  answers: { flexDirection: 'row', gap: 4, justifyContent: 'center', width: '100%' },
  selected: { backgroundColor: '#fff', borderColor: '#262727', borderWidth: 1 },
  selectedLabel: { color: '#262727' },
  label: { color: '#fff', textAlign: 'center' },
  poll: {
    alignItems: 'center',
    alignSelf: 'center',
    maxWidth: '100%',
    minHeight: 80,
    minWidth: 160,
    width: '71%',
  },
  question: { marginBottom: 16, textAlign: 'center' },
});
