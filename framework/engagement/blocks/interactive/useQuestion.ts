import type { GivenProps } from '@framework/engagement/blocks/defineBlock';
import { eachOf, fieldsOf, type Read, text } from '@framework/guards/readers';
import { useAnswer } from './useAnswer';

export const question = fieldsOf({
  questionLabel: text,
  segmentationKey: text,
  answers: eachOf(fieldsOf({ label: text, value: text })),
});

type QuestionRecord = GivenProps & { readonly questionData?: Read<typeof question> };

/** Returns a question and its possible answers, with the shopper's own marked. */
export function useQuestion(record: QuestionRecord, clickType: string) {
  const { answers = [], questionLabel, segmentationKey } = record.questionData ?? {};
  const key = segmentationKey || questionLabel;
  const { answer: selected, press, sent } = useAnswer(record, { key, toAttribute: (answer) => answer });
  return {
    questionLabel,
    answers: answers.map((answer, index) => {
      const value = answer.value || answer.label || '';
      return {
        id: String(index),
        label: answer.label,
        isMarked: Boolean(value) && value === selected,
        isSent: Boolean(value) && value === sent,
        choose: () => press({ answer: value, clickType, segmentationValue: answer }),
      };
    }),
  };
}
