import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { ReviewInput } from '@framework/app-builder/integrations/review/ReviewImplementation';
import { useReviewInstance } from '@framework/app-builder/integrations/review/reviewHooks';
import { useGlobalActionCreator } from '@framework/app-builder/store/hooks';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';

function checkReview({ listId, rating, ...review }: Partial<ReviewInput>): ReviewInput {
  if (rating === undefined) throw new Error('Needs a rating');
  if (!listId) throw new Error('Needs a list ID');
  return { ...review, listId, rating };
}

/** Sends the shopper's review of a product. */
function BaseSubmitReviewTrigger({
  body,
  email,
  instanceId,
  listId,
  productTitle,
  productUrl,
  rating,
  reviewerDisplayName,
  title,
  ...area
}: CommonProps & Partial<ReviewInput> & { instanceId?: string }) {
  const instance = useReviewInstance({ instanceId });
  const submitReview = useGlobalActionCreator(instance?.actionCreators.submitReview);
  const press = () => {
    // A second tap would send the same review twice.
    if (instance?.submitReviewData.status === 'loading') return;
    const written = { body, email, listId, productTitle, productUrl, rating, reviewerDisplayName, title };
    try {
      submitReview(checkReview(written));
    } catch (error) {
      console.error('A review could not be sent:', error);
    }
  };
  return <TriggerArea {...area} onPress={press} />;
}

export const SubmitReviewTrigger = bindComponent(BaseSubmitReviewTrigger, {
  number: ['rating'],
  text: ['body', 'email', 'listId', 'productTitle', 'productUrl', 'reviewerDisplayName', 'title'],
});
