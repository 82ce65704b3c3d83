import type { GivenProps } from '@framework/engagement/blocks/defineBlock';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { usePostInfo } from '@framework/engagement/render/useConditionalAction';
import { subscribe } from '@framework/engagement/service/deviceEvents';
import { useContext, useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { getPendingAnswer, sendAnswer } from './sendAnswer';
import { readAnswer } from './storedAnswers';

type Question = {
  key?: string;
  /** Turns an answer, or the empty text while there is none, into the shopper's attribute. */
  toAttribute: (answer: string) => string | boolean;
};

type Press = { answer: string; clickType: string; segmentationValue: unknown };

const followSent = (listener: () => void) => subscribe('answerSent', listener).remove;

/**
 * A shopper's answer to one question. It counts, and is shown, once the service has taken it: in every block that asks
 * the same.
 */
export function useAnswer(record: GivenProps, { key = '', toAttribute }: Question) {
  const around = useContext(EngagementContext);
  const post = usePostInfo();
  const api = record.api ?? around.api;
  const handleAttributeChange = record.handleAttributeChange ?? around.handleAttributeChange;
  const [answer, setAnswer] = useState<string>();
  const sent = useSyncExternalStore(followSent, () => getPendingAnswer(key));

  const report = (value: string) => handleAttributeChange?.({ [key]: toAttribute(value) });
  const load = useEffectEvent(async () => {
    const kept = await readAnswer(key);
    setAnswer(kept);
    report(kept);
  });
  useEffect(() => {
    if (!key) return;
    load().catch(console.warn);
    const subscription = subscribe('answerChanged', (change) => {
      if (change.question === key) setAnswer(change.answer);
    });
    return () => subscription.remove();
  }, [key]);

  const give = async (value: string) => {
    if (api && (await sendAnswer(api, key, value))) report(value);
  };
  const press = ({ answer: value, clickType, segmentationValue }: Press) => {
    if (getPendingAnswer(key) === value) return;
    const tracker = record.plausibleService ?? around.plausibleService;
    tracker?.trackClickEvent({
      clickType,
      componentId: record.cid,
      feedType: record.feedType ?? around.feedType,
      postId: post.id,
      postTitle: post.name,
      segmentationKey: key,
      segmentationValue,
    });
    if (key && value) give(value).catch(console.warn);
  };
  /** `answer` is undefined until the device has been asked. `sent` is one that the service has not taken yet. */
  return { answer, press, sent };
}
