import type { CommonBlockProps } from '@framework/engagement/blocks/defineBlock';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { engagementService } from '@framework/engagement/service/EngagementService';
import { subscribe } from '@framework/engagement/service/eventBus';
import { plausibleService } from '@framework/engagement/service/PlausibleService';
import { TarvikService } from '@framework/engagement/service/TarvikService';
import { eachOf, fieldsOf, type Read, readText } from '@framework/guards/readers';
import { useContext, useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { getPendingAnswer, sendAnswer } from './sendAnswer';
import { readAnswer } from './storedAnswers';

type Question = {
  key?: string;
  /** Converts an answer, or an empty string if there isn't one, to the shopper's attribute. */
  toAttribute: (answer: string) => string | boolean;
};

type Press = { answer: string; clickType: string; segmentationValue: unknown };

const subscribeToPending = (listener: () => void) => subscribe('pendingAnswerChanged', listener).remove;

/**
 * Returns a shopper's answer to one question. It counts once the service has accepted it, and is then shown in every
 * block with the same question.
 */
export function useAnswer(record: CommonBlockProps, { key = '', toAttribute }: Question) {
  const { feedType, post } = useContext(EngagementContext);
  const [answer, setAnswer] = useState<string>();
  const pendingAnswer = useSyncExternalStore(subscribeToPending, () => getPendingAnswer(key));

  const load = useEffectEvent(async (question: string) => {
    const stored = await readAnswer(question);
    setAnswer(stored);
    TarvikService.addAttributes({ [question]: toAttribute(stored) });
  });
  useEffect(() => {
    if (!key) return;
    load(key).catch(console.warn);
    const subscription = subscribe('answerChanged', (change) => {
      if (change.question === key) setAnswer(change.answer);
    });
    return () => subscription.remove();
  }, [key]);

  const submit = async (value: string) => {
    if (await sendAnswer(engagementService, key, value))
      TarvikService.addAttributes({ [key]: toAttribute(value) });
  };
  const press = ({ answer: value, clickType, segmentationValue }: Press) => {
    if (getPendingAnswer(key) === value) return;
    plausibleService.trackClickEvent({
      clickType,
      componentId: record.cid,
      feedType: record.feedType ?? feedType,
      postId: post?.id,
      postTitle: post?.name,
      segmentationKey: key,
      segmentationValue,
    });
    if (key && value) submit(value).catch(console.warn);
  };
  /** `answer` is undefined until storage has been read. The service has not confirmed `pendingAnswer` yet. */
  return { answer, press, pendingAnswer };
}

type LikeRecord = CommonBlockProps & { readonly likeData?: { readonly segmentationKey?: string } };

const isTrue = (answer: string) => answer === 'true';

/**
 * Returns whether the shopper likes something (undefined until storage has been read), the press handler that toggles
 * it, and whether a change is pending.
 */
export function useLike(record: LikeRecord) {
  const { answer, press, pendingAnswer } = useAnswer(record, {
    key: record.likeData?.segmentationKey,
    toAttribute: isTrue,
  });
  const isLiked = answer === undefined ? undefined : isTrue(answer);
  return {
    isLiked,
    isSending: pendingAnswer !== undefined,
    like: () =>
      press({
        answer: String(!isLiked),
        clickType: 'like-clicked',
        // The state before the press.
        segmentationValue: isLiked,
      }),
  };
}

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
