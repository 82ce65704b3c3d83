import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { ReviewIndicator } from '@framework/ui-kit/ReviewIndicator/ReviewIndicator';

export const SerializableReviewIndicator = bindComponent(ReviewIndicator, {
  emptyStar: 'boolean',
  base: 'number',
  itemSize: 'number',
  value: 'number',
});
