import { useAhead } from '@/core/utilities/useAhead';
import productScreen from '@/screens/product/PDP/route';

/** Loads the code of a product's page ahead: nearly every press on a list leads there. */
export const useProductScreen = (isListDrawn: boolean): void =>
  useAhead(productScreen.component.prefetch, undefined, isListDrawn);
