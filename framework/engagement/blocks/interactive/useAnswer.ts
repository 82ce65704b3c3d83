import type { CommonBlockProps } from '@framework/engagement/blocks/defineBlock';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { usePostInfo } from '@framework/engagement/render/useConditionalAction';
import { subscribe } from '@framework/engagement/service/eventBus';
import { type Attributes, TarvikService } from '@framework/engagement/service/TarvikService';
import { engagementService, plausibleService } from '@framework/engagement/services';
import { useContext, useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { getPendingAnswer, sendAnswer } from './sendAnswer';
import { readAnswer } from './storedAnswers';

type Question = {
  key?: string;
  /** Converts an answer, or an empty string if there isn't one, to the shopper's attribute. */
  toAttribute: (answer: string) => string | boolean;
};

type Press = { answer: string; clickType: string; segmentationValue: unknown };

/** Adds an answer to the attributes that select the feed's posts. */
const report = (answer: Attributes) => {
  TarvikService.userAttributes = answer;
};

const subscribeToPending = (listener: () => void) => subscribe('pendingAnswerChanged', listener).remove;

/**
 * Returns a shopper's answer to one question. It counts once the service has accepted it, and is then shown in every
 * block with the same question.
 */
export function useAnswer(record: CommonBlockProps, { key = '', toAttribute }: Question) {
  const context = useContext(EngagementContext);
  const post = usePostInfo();
  const [answer, setAnswer] = useState<string>();
  const pendingAnswer = useSyncExternalStore(subscribeToPending, () => getPendingAnswer(key));

  const load = useEffectEvent(async () => {
    const stored = await readAnswer(key);
    setAnswer(stored);
    report({ [key]: toAttribute(stored) });
  });
  useEffect(() => {
    if (!key) return;
    load().catch(console.warn);
    const subscription = subscribe('answerChanged', (change) => {
      if (change.question === key) setAnswer(change.answer);
    });
    return () => subscription.remove();
  }, [key]);

  const submit = async (value: string) => {
    if (await sendAnswer(engagementService, key, value)) report({ [key]: toAttribute(value) });
  };
  const press = ({ answer: value, clickType, segmentationValue }: Press) => {
    if (getPendingAnswer(key) === value) return;
    plausibleService.trackClickEvent({
      clickType,
      componentId: record.cid,
      feedType: record.feedType ?? context.feedType,
      postId: post.id,
      postTitle: post.name,
      segmentationKey: key,
      segmentationValue,
    });
    if (key && value) submit(value).catch(console.warn);
  };
  /** `answer` is undefined until storage has been read. The service has not confirmed `pendingAnswer` yet. */
  return { answer, press, pendingAnswer };
}
