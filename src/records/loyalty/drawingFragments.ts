import { storeFragment, storeReducedFragment } from './commonFragments';
import { createDocument } from './createDocument';
import { productFragment, productReducedFragment, variantFragment } from './products';

export const sellingPlanFragment = `fragment VoskSellingPlan on SellingPlan {
  id
}`;

export const drawingEntryFragment = createDocument(
  `fragment DrawingEntry on DrawingEntry {
  id
  pickupDate
  pickupInstructions
  pickupTimeWindow
  status
  store { ...Store }
  variant { ...VoskVariant }
}`,
  storeFragment,
  variantFragment,
);

export const drawingEntryReducedFragment = `fragment DrawingEntryReduced on DrawingEntry {
  status
}`;

export const drawingFragment = createDocument(
  `fragment Drawing on Drawing {
  id
  title
  availabilityType
  drawingEntry { ...DrawingEntry }
  international
  product { ...VoskProduct }
  startAt
  endAt
  sellingPlan { ...VoskSellingPlan }
  sizeChartUrl
  stores { edges { node { ...StoreReduced } } }
  tier { hexColor name }
}`,
  drawingEntryFragment,
  productFragment,
  sellingPlanFragment,
  storeReducedFragment,
);

export const drawingReducedFragment = createDocument(
  `fragment DrawingReduced on Drawing {
  id
  title
  availabilityType
  drawingEntry { ...DrawingEntryReduced }
  international
  product { ...ProductReduced }
  startAt
  endAt
  tier { hexColor name }
}`,
  drawingEntryReducedFragment,
  productReducedFragment,
);

/** The customer's entries, each with its drawing. */
export const myDrawingEntryFragment = createDocument(
  `fragment MyDrawingEntry on DrawingEntry {
  id
  drawing { ...DrawingReduced }
  variant { id }
}`,
  drawingReducedFragment,
);
