import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { getEnteredDrawingStatus } from '@/backend/drawings/enteredDrawings';
import { myDrawingsQuery } from '@/backend/drawings/queries';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import { attempt } from '@/core/utilities/attempt';
import { delay, withTimeout } from '@/core/utilities/timing';
import { keys } from '@/i18n/i18n';
import { useModals } from '@/navigation/modals';
import { useNavigator } from '@/navigation/navigator';
import { useIsEntered } from '@/screens/drawings/cards/useIsEntered';
import { locationPermission, RESULTS } from '@/state/permissions/permissions';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { useDrawingDetails } from '../DrawingDetailsContext';
import { type EntryMode, getPhase, type ShownDrawing } from '../shownDrawing';
import { EntryReceivedModal } from './EntryReceivedModal';
import { MoveToBagModal } from './MoveToBagModal';
import { useAttempts } from './useAttempts';
import { useEntryRequests } from './useEntryRequests';

/** Then the shopper hears of the entry, and the lists follow. */
const REFRESH_TIMEOUT_MS = 5 * ONE_SECOND_IN_MS;

/** Whoever enters in a store has to be there. */
const getReason = (error: unknown): string =>
  error instanceof Error && String(error.cause).includes('LOCATION_INVALID')
    ? keys.id.loyalty.qr.scanRejectLocation
    : keys.errors.unknown;

async function refreshDrawings(drawingId: string): Promise<void> {
  const lists = ['live', 'my-drawings', drawingId].map((list) => ['vosk', 'drawings', list]);
  await invalidateQueries(...lists);
  await myDrawingsQuery().fetch({ refetch: 'always' });
}

type Options = { drawing: ShownDrawing; drawingType: EntryMode; scrollToTop: () => void };

/** The way from "Enter" to the confirmation. There is one entry at its end, or none and a reason. */
export function useDrawingEntry({ drawing, drawingType, scrollToTop }: Options) {
  const { isFocused } = useNavigation();
  const { open, pop } = useNavigator();
  const { showModal } = useModals();
  const { data: customer, refetch: readCustomer } = useVoskCustomerQuery();
  const { selectedSize, selectedStore, setSelectedSize } = useDrawingDetails();
  const isKnownAsEntered = useIsEntered(drawing);
  const { enterInStore, enterOnline, findPaidEntry, newEntry, readEntry } = useEntryRequests(
    drawing,
    customer,
  );
  /** The text that says why. */
  const [failure, setFailure] = useState<string>();

  const chooseSize = async () => {
    const size = await showModal(MoveToBagModal, { product: drawing.product });
    if (size) setSelectedSize(size);
    scrollToTop();
  };

  const makeEntry = async () => {
    if (!selectedSize?.name || !selectedSize.value) return 'left';
    if (await findPaidEntry()) return 'entered';
    if (drawingType === 'ONLINE') return enterOnline(selectedSize);
    if (!selectedStore || (await locationPermission.check()) !== RESULTS.GRANTED) return 'left';
    return enterInStore(selectedSize, selectedStore);
  };

  const confirm = async () => {
    scrollToTop();
    await attempt(() => withTimeout(refreshDrawings(drawing.id), REFRESH_TIMEOUT_MS, 'The lists are late.'));
    // Whoever has gone on to something else is told there.
    if (isFocused()) open('/drawings?initialStep=my-drawings');
    showModal(EntryReceivedModal, { drawing }).catch(logError);
  };

  const enter = async () => {
    // Whoever has left while it had to wait has thought better of it.
    if (!isFocused()) return;
    if (!customer) {
      // The next try may find them.
      void readCustomer();
      throw new Error('Failed to enter drawing: No Vosk customer.');
    }
    if (await getEnteredDrawingStatus(customer.id, drawing)) return void (await readEntry());
    if (!selectedSize) return chooseSize();
    setFailure(undefined);
    if (getPhase(drawing) === 'ended') return pop();
    const outcome = await makeEntry();
    if (outcome === 'entered') await confirm();
    if (outcome === 'failed') setFailure(keys.errors.unknown);
  };

  const fail = async (error: unknown) => {
    logSentryError(error, 'enter-drawing', { data: { data: drawing } });
    await delay(ONE_SECOND_IN_MS);
    setFailure(getReason(error));
  };

  const { isBusy, start } = useAttempts(() => enter().catch(fail));
  const drawingEntry = drawing.drawingEntry ?? newEntry ?? null;
  const isEntered = drawingEntry !== null || isKnownAsEntered === true;
  return {
    drawingEntry,
    failure,
    // Nobody has to wait to be asked for a size.
    handleEnterDrawing: () => start({ isPaced: selectedSize !== undefined }),
    isEntered,
    isEntering: isBusy,
    isEntryStatusReady: isEntered || isKnownAsEntered !== undefined,
  };
}
