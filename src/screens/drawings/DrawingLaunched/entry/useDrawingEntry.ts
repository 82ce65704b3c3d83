import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { useMinimumDelay } from '@/components/ui/useMinimumDelay/useMinimumDelay';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { useModals } from '@/navigation/modals';
import { useNavigator } from '@/navigation/navigator';
import { useAction } from '@/navigation/page/useAction';
import { useDrawingDetails } from '../DrawingDetailsContext';
import { beginEntry, type EntryChoice } from './beginEntry';
import { EntryReceivedModal } from './EntryReceivedModal';
import { MoveToBagModal } from './MoveToBagModal';
import { payForEntry } from './payForEntry';

/** Between two attempts at one size. */
const INTERVAL_MS = 7 * ONE_SECOND_IN_MS;

type Options = Pick<EntryChoice, 'drawing' | 'drawingType'> & { scrollToTop: () => void };

/** The button that leads from a size to the confirmation. Whoever leaves between two steps has thought better of it. */
export function useDrawingEntry({ drawing, drawingType, scrollToTop }: Options) {
  const dispatch = useDispatch();
  const { open, pop } = useNavigator();
  const { showModal } = useModals();
  const { selectedSize, selectedStore, setSelectedSize } = useDrawingDetails();
  const { minimumDelay } = useMinimumDelay(INTERVAL_MS, {
    noInitialDelay: true,
    subject: selectedSize?.value,
  });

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
    () => beginEntry(dispatch, { drawing, drawingType, selectedSize, selectedStore }),
    (step) => {
      if (step === 'ended') pop();
      else if (step === 'entered') confirm();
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
