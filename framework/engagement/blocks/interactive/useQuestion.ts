import { listRecords } from '@framework/engagement/service/listRecords';
import { type InteractiveRecord, useAnswer } from './useAnswer';

type Answer = { label?: string; value?: string };

export type QuestionRecord = InteractiveRecord & {
  questionData?: { questionLabel?: string; segmentationKey?: string; answers?: readonly Answer[] };
};

/** A question with the answers that it offers, of which the shopper's own is marked. */
export function useQuestion(record: QuestionRecord, clickType: string) {
  const { answers, questionLabel, segmentationKey } = record.questionData ?? {};
  const key = segmentationKey || questionLabel;
  const { answer: chosen, press } = useAnswer(record, { key, toAttribute: (answer) => answer });
  return {
    questionLabel,
    answers: listRecords(answers).map((answer, place) => {
      const value = answer.value || answer.label || '';
      return {
        id: String(place),
        label: answer.label,
        isChosen: Boolean(value) && value === chosen,
        choose: () => press({ answer: value, clickType, segmentationValue: answer }),
      };
    }),
  };
}
