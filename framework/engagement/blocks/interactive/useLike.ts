import type { CommonBlockProps } from '@framework/engagement/blocks/defineBlock';
import { useAnswer } from './useAnswer';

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
