import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { useMinimumDelay } from '@/components/ui/useMinimumDelay/useMinimumDelay';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { useModals } from '@/navigation/modals';
import { useNavigator } from '@/navigation/navigator';
import { useAction } from '@/navigation/page/useAction';
import type { RootState } from '@/state/store';
import { useDrawingDetails } from '../DrawingDetailsContext';
import { beginEntry, type EntryChoice } from './beginEntry';
import { EntryReceivedModal } from './EntryReceivedModal';
import { MoveToBagModal } from './MoveToBagModal';
import { payForEntry } from './payForEntry';

/** Between two attempts. */
const INTERVAL_MS = 7 * ONE_SECOND_IN_MS;

type Options = Pick<EntryChoice, 'drawing' | 'drawingType'> & { scrollToTop: () => void };

/** The button that leads from a size to the confirmation. Whoever leaves between two steps has thought better of it. */
export function useDrawingEntry({ drawing, drawingType, scrollToTop }: Options) {
  const store = useStore<RootState>();
  const { open } = useNavigator();
  const { showModal } = useModals();
  const { minimumDelay } = useMinimumDelay(INTERVAL_MS, { noInitialDelay: true });
  const { selectedSize, selectedStore, setSelectedSize } = useDrawingDetails();

  const confirm = () => {
    scrollToTop();
    open('/drawings?initialStep=my-drawings');
    showModal(EntryReceivedModal, { drawing }).catch(logError);
  };
  const choose = useAction(
    () => showModal(MoveToBagModal, { product: drawing.product }),
    (size) => {
      if (size) setSelectedSize(size);
      scrollToTop();
    },
  );
  const pay = useAction(payForEntry, (isPaid) => isPaid && confirm());
  const enter = useAction(
    () => beginEntry(store, { drawing, drawingType, selectedSize, selectedStore }),
    (step) => {
      if (step === 'entered') confirm();
      else if (step) pay.handleOnPress(step.owner, step.checkoutUrl);
    },
  );
  // What was chosen while it had to wait counts.
  const latest = useRef(enter);
  useEffect(() => {
    latest.current = enter;
  });
  const wait = useAction(minimumDelay, () => latest.current.handleOnPress());
  return {
    handleOnPress: () => (selectedSize ? wait : choose).handleOnPress(),
    loading: [choose, wait, enter, pay].some(({ loading }) => loading),
  };
}
