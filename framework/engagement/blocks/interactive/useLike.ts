import type { GivenProps } from '@framework/engagement/blocks/defineBlock';
import { useAnswer } from './useAnswer';

type LikeRecord = GivenProps & { readonly likeData?: { readonly segmentationKey?: string } };

const isTrue = (answer: string) => answer === 'true';

/**
 * A shopper's like of something: whether it is there, undefined until the device has been asked, the press that changes
 * it, and whether a change is on its way.
 */
export function useLike(record: LikeRecord) {
  const { answer, press, sent } = useAnswer(record, {
    key: record.likeData?.segmentationKey,
    toAttribute: isTrue,
  });
  const isLiked = answer === undefined ? undefined : isTrue(answer);
  return {
    isLiked,
    isSent: sent !== undefined,
    like: () =>
      press({
        answer: String(!isLiked),
        clickType: 'like-clicked',
        segmentationValue: isLiked,
      }),
  };
}
