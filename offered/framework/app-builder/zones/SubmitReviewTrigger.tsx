import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { TriggerArea } from '@framework/app-builder/components/TriggerArea';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { ReviewInput } from '../domains/ReviewImplementation';
import { useReviewInstance } from '../domains/reviewHooks';

/** A review as entered on the page. The rating is not parsed, because an invalid number would become 0. */
type EnteredReview = Partial<Omit<ReviewInput, 'rating'>> & { rating?: unknown };

function validateReview({ listId, rating: entered, ...review }: EnteredReview): ReviewInput {
  const rating = Number.parseFloat(String(entered));
  if (Number.isNaN(rating)) throw new Error('Needs a rating');
  if (!listId) throw new Error('Needs a list ID');
  return { ...review, listId, rating };
}

/** Submits the shopper's review of a product. */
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
}: CommonProps & EnteredReview & { instanceId?: string }) {
  const instance = useReviewInstance(instanceId);
  const press = () => {
    // A second tap would submit the same review twice.
    if (!instance || instance.submitReviewData.status === 'loading') return;
    const entered = { body, email, listId, productTitle, productUrl, rating, reviewerDisplayName, title };
    try {
      instance.submitReview(validateReview(entered));
    } catch (error) {
      console.error('A review could not be sent:', error);
    }
  };
  return <TriggerArea {...area} onPress={press} />;
}

export const SubmitReviewTrigger = bindComponent(BaseSubmitReviewTrigger, {
  body: 'text',
  email: 'text',
  listId: 'text',
  productTitle: 'text',
  productUrl: 'text',
  reviewerDisplayName: 'text',
  title: 'text',
  rating: 'unknown',
});
