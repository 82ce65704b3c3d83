import type { GivenProps } from '@framework/engagement/blocks/defineBlock';
import { useAnswer } from './useAnswer';

type LikeRecord = GivenProps & { readonly likeData?: { readonly segmentationKey?: string } };

const isTrue = (answer: string) => answer === 'true';

/**
 * A shopper's like of something: whether it is there, undefined until the device has been asked, and the press that
 * changes it.
 */
export function useLike(record: LikeRecord) {
  const { answer, press } = useAnswer(record, {
    key: record.likeData?.segmentationKey,
    toAttribute: isTrue,
  });
  const isLiked = answer === undefined ? undefined : isTrue(answer);
  return {
    isLiked,
    like: () =>
      press({
        answer: String(!isLiked),
        clickType: 'like-clicked',
        segmentationValue: isLiked,
      }),
  };
}
