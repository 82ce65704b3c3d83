import { type InteractiveRecord, useAnswer } from './useAnswer';

export type LikeRecord = InteractiveRecord & { likeData?: { segmentationKey?: string } };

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
