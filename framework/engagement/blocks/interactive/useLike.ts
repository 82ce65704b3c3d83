import type { GivenProps } from '@framework/engagement/blocks/defineBlock';
import { useAnswer } from './useAnswer';

type LikeRecord = GivenProps & { readonly likeData?: { readonly segmentationKey?: string } };

const isTrue = (answer: string) => answer === 'true';

/**
 * Returns whether the shopper likes something (undefined until storage has been read), the press handler that toggles
 * it, and whether a change is pending.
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
