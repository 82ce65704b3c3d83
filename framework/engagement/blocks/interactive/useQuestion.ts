import type { CommonBlockProps } from '@framework/engagement/blocks/defineBlock';
import { eachOf, fieldsOf, type Read, readText } from '@framework/guards/readers';
import { useAnswer } from './useAnswer';

export const question = fieldsOf({
  questionLabel: readText,
  segmentationKey: readText,
  answers: eachOf(fieldsOf({ label: readText, value: readText })),
});

type QuestionRecord = CommonBlockProps & { readonly questionData?: Read<typeof question> };

/** Returns a question and its possible answers, with the shopper's own marked. */
export function useQuestion(record: QuestionRecord, clickType: string) {
  const { answers = [], questionLabel, segmentationKey } = record.questionData ?? {};
  const key = segmentationKey || questionLabel;
  const {
    answer: selected,
    press,
    pendingAnswer,
  } = useAnswer(record, { key, toAttribute: (answer) => answer });
  return {
    questionLabel,
    answers: answers.map((answer, index) => {
      const value = answer.value || answer.label || '';
      return {
        id: String(index),
        label: answer.label,
        isSelected: Boolean(value) && value === selected,
        isSending: Boolean(value) && value === pendingAnswer,
        select: () => press({ answer: value, clickType, segmentationValue: answer }),
      };
    }),
  };
}
