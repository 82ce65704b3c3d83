import { showToast } from '@/components/ui/showToast/showToast';
import { useMinimumInterval } from '@/components/ui/useMinimumInterval/useMinimumInterval';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { showModal } from '@/navigation/modals/showModal';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { useAction } from '@/navigation/page/useAction';
import type { EntrySelection } from '../entrySelection';
import { beginEntry, type EntryChoice } from './beginEntry';
import { EntryReceivedModal } from './EntryReceivedModal';
import { MoveToBagModal } from './MoveToBagModal';
import { payForEntry } from './payForEntry';

/** The minimum time between two attempts to enter with the same size. */
const INTERVAL_MS = 7 * ONE_SECOND_IN_MS;

type Options = Pick<EntryChoice, 'drawing' | 'drawingType'> & {
  scrollToTop: () => void;
  selection: EntrySelection;
};

/**
 * Returns the action of the button that enters a drawing, from selecting the size to the confirmation. The selections
 * must not change while it is loading, since the entry uses those at the time of the press. No further step starts
 * after the page was left.
 */
export function useEnterDrawing({ drawing, drawingType, scrollToTop, selection }: Options) {
  const { open, pop } = useNavigator();
  const { selectedSize, selectedStore, setSelectedSize } = selection;
  const { minimumDelay } = useMinimumInterval(INTERVAL_MS, {
    noInitialDelay: true,
    subject: selectedSize?.value,
  });

  const confirm = () => {
    scrollToTop();
    open('/drawings?initialStep=my-drawings');
    showModal(EntryReceivedModal, { drawing }).catch(logError);
  };
  const reportData = { drawing, drawingId: drawing.id, selectedSize };
  const choose = useAction(
    'choose-size',
    () => showModal(MoveToBagModal, { product: drawing.product }),
    (size) => {
      if (size) setSelectedSize(size);
      scrollToTop();
    },
  );
  const pay = useAction(
    { reportData, name: 'drawing-checkout-error' },
    payForEntry,
    (isPaid) => isPaid && confirm(),
  );
  const enter = useAction(
    { reportData, name: 'enter-drawing' },
    () => beginEntry({ drawing, drawingType, selectedSize, selectedStore }),
    (next) => {
      if (next === 'ended') {
        pop();
        showToast({ type: 'error', text2: i18n.string(keys.drawing.hasEnded) });
      } else if (next === 'entered') confirm();
      else if (next) pay.handleOnPress(next.entryKey, next.checkoutUrl);
    },
  );
  const wait = useAction('enter-drawing', minimumDelay, () => enter.handleOnPress());
  return {
    handleOnPress: () => (selectedSize ? wait : choose).handleOnPress(),
    loading: [choose, wait, enter, pay].some(({ loading }) => loading),
  };
}
