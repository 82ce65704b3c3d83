import type { EngagementSetup } from '@framework/engagement/render/rendererProps';
import { followReader } from '@framework/engagement/service/contentCache';
import type { EngagementService } from '@framework/engagement/service/EngagementService';
import type { PlausibleService } from '@framework/engagement/services/PlausibleService';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { keepAnswer, readAnswer } from './keptAnswers';

/** What the blocks that a shopper answers get from their renderer. */
export type InteractiveRecord = Pick<EngagementSetup, 'handleAttributeChange'> & {
  api?: EngagementService;
  plausibleService?: PlausibleService;
  postId?: string;
  /** Of the post. */
  name?: string;
  feedType?: string;
  cid?: string;
  accessibilityLabel?: string;
};

type Question = {
  key?: string;
  /** What the answer makes of the shopper; it is empty while there is none. */
  toAttribute: (answer: string) => string | boolean;
};

type Press = {
  clickType: string;
  segmentationValue: unknown;
  /** Finds the new answer by the one that the device keeps. */
  choose: (kept: string) => string;
};

/** A shopper's answer to one question. It counts, and is shown, once the service has taken it. */
export function useAnswer(record: InteractiveRecord, { key = '', toAttribute }: Question) {
  const { api, cid, feedType, handleAttributeChange, name, plausibleService, postId } = record;
  const [answer, setAnswer] = useState<string>();
  const isAnswering = useRef(false);

  const show = (value: string) => {
    setAnswer(value);
    handleAttributeChange?.({ [key]: toAttribute(value) });
  };
  const load = useEffectEvent(() => {
    if (key) readAnswer(key).then(show).catch(console.warn);
  });
  useEffect(() => load(), []);

  const send = async (choose: Press['choose']) => {
    const isShopperThere = followReader();
    const value = choose(await readAnswer(key));
    if (!value || !(await api?.setProfileAttributes([{ key, value }])) || !isShopperThere()) return;
    show(value);
    await keepAnswer(key, value);
  };
  const press = ({ choose, clickType, segmentationValue }: Press) => {
    if (isAnswering.current) return;
    const post = { componentId: cid, feedType, postId, postTitle: name };
    plausibleService?.trackClickEvent({ ...post, clickType, segmentationKey: key, segmentationValue });
    if (!key) return;
    isAnswering.current = true;
    send(choose)
      .catch(console.warn)
      .finally(() => {
        isAnswering.current = false;
      });
  };
  /** Unknown until the device has told. */
  return { answer, press };
}
