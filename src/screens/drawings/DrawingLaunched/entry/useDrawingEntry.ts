import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { addEnteredDrawing, getEnteredDrawingStatus } from '@/backend/drawings/enteredDrawings';
import { drawingQuery, myDrawingsQuery } from '@/backend/drawings/queries';
import {
  clearDrawingEntry,
  createDrawingCart,
  createInStoreDrawingEntry,
  createOnlineDrawingEntry,
} from '@/backend/drawings/thunks';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import type { DrawingEntryAnswer, EnteredDrawing } from '@/backend/records/drawings';
import type { VoskCustomer } from '@/backend/records/records.generated';
import { getAppCheckToken } from '@/commerce/attestation';
import { useMinimumDelay } from '@/components/ui/useMinimumDelay/useMinimumDelay';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import { attempt } from '@/core/utilities/attempt';
import { delay } from '@/core/utilities/timing';
import { useModals } from '@/navigation/modals';
import { useNavigator } from '@/navigation/navigator';
import { useIsEntered } from '@/screens/drawings/cards/useIsEntered';
import { getDrawingName } from '@/screens/drawings/drawingFacts';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { locationPermission, RESULTS } from '@/state/session/permissions/permissions';
import { type SelectedSize, useDrawingDetails } from '../DrawingDetailsContext';
import { type EntryMode, getPhase, type ShownDrawing } from '../shownDrawing';
import { EntryReceivedModal } from './EntryReceivedModal';
import { MoveToBagModal } from './MoveToBagModal';
import { useEntryCheckout } from './useEntryCheckout';

const ATTEMPT_INTERVAL_MS = 7 * ONE_SECOND_IN_MS;

type Options = { drawing: ShownDrawing; drawingType: EntryMode; scrollToTop: () => void };

/** The way from "Enter" to the confirmation. Whatever happens on it, there is one entry, or none and the shopper is told. */
export function useDrawingEntry({ drawing, drawingType, scrollToTop }: Options) {
  const dispatch = useDispatch();
  const { open, pop } = useNavigator();
  const { showModal } = useModals();
  const { data: customer } = useVoskCustomerQuery();
  const { selectedSize, selectedStore, setSelectedSize } = useDrawingDetails();
  const { minimumDelay } = useMinimumDelay(ATTEMPT_INTERVAL_MS, { noInitialDelay: true });
  const isKnownAsEntered = useIsEntered(drawing);
  const [newEntry, setNewEntry] = useState<EnteredDrawing>();
  const [isEntering, setEntering] = useState(false);
  const [hasFailed, setFailed] = useState(false);

  /** The back-end takes a while to list an entry; until then the device remembers it. */
  const keepEntry = async (answer?: DrawingEntryAnswer) => {
    await addEnteredDrawing(customer?.id ?? '', drawing.id, '');
    setNewEntry(answer?.drawingEntryInStoreCreate.drawingEntry);
    clearDrawingEntry(dispatch);
  };
  const pay = useEntryCheckout(async () => keepEntry(await createOnlineDrawingEntry(dispatch)));

  /** Also that of another device, or one whose confirmation was lost. */
  const readEntry = async () =>
    (await drawingQuery(drawing.id).fetch({ refetch: 'always' }))?.drawingEntry ?? undefined;

  const enterOnline = async ({ email }: VoskCustomer, size: SelectedSize): Promise<boolean> => {
    const [entry, answer] = await Promise.all([
      readEntry(),
      createDrawingCart(dispatch, email ?? '', size.value, getDrawingName(drawing), drawing.sellingPlan?.id),
    ]);
    if (entry) return false;
    const url = answer?.cartCreate?.cart?.checkoutUrl;
    if (!url) {
      logSentryError('Missing checkout URL during drawing entry.', 'Drawing Entered', {
        data: { data: answer },
      });
      setFailed(true);
      return false;
    }
    const { error, isCompleted } = await pay(url);
    if (error) {
      const data = { drawing, drawingId: drawing.id, selectedSize: size };
      logSentryError(error, 'drawing-checkout-error', { data });
    }
    if (isCompleted || (await readEntry().catch(logError))) return true;
    setFailed(error !== undefined);
    return false;
  };

  const enterInStore = async (size: SelectedSize): Promise<boolean> => {
    if (!selectedStore || (await locationPermission.check()) !== RESULTS.GRANTED) return false;
    const token = (await getAppCheckToken()) ?? '';
    const answer = await createInStoreDrawingEntry(dispatch, drawing.id, selectedStore.id, size.value, token);
    if (!answer) throw new Error('Error creating in-store drawing entry.');
    await keepEntry(answer);
    return true;
  };

  const confirm = async () => {
    scrollToTop();
    const lists = ['live', 'my-drawings', drawing.id].map((list) => ['vosk', 'drawings', list]);
    await attempt(() => invalidateQueries(...lists));
    await attempt(() => myDrawingsQuery().fetch({ refetch: 'always' }));
    open('/drawings?initialStep=my-drawings');
    showModal(EntryReceivedModal, { drawing }).catch(logError);
  };

  const enter = async () => {
    if (!customer) throw new Error('Failed to enter drawing: No Vosk customer.');
    if (await getEnteredDrawingStatus(customer.id, drawing)) {
      await readEntry();
      return;
    }
    if (!selectedSize) {
      const size = await showModal(MoveToBagModal, { product: drawing.product });
      if (size) setSelectedSize(size);
      scrollToTop();
      return;
    }
    if (!selectedSize.name || !selectedSize.value) return;
    setFailed(false);
    if (getPhase(drawing) === 'ended') {
      pop();
      return;
    }
    const isMade = await (drawingType === 'ONLINE'
      ? enterOnline(customer, selectedSize)
      : enterInStore(selectedSize));
    if (isMade) await confirm();
  };

  const fail = async (error: unknown) => {
    logSentryError(error, 'enter-drawing', { data: { data: drawing } });
    await delay(ONE_SECOND_IN_MS);
    setFailed(true);
  };

  // What was chosen while an attempt had to wait counts.
  const latestEnter = useRef(enter);
  useEffect(() => {
    latestEnter.current = enter;
  });
  const isRunning = useRef(false);

  const handleEnterDrawing = async () => {
    setEntering(true);
    await minimumDelay();
    // A double tap.
    if (isRunning.current) return;
    isRunning.current = true;
    await latestEnter.current().catch(fail);
    isRunning.current = false;
    setEntering(false);
  };

  const drawingEntry = drawing.drawingEntry ?? newEntry ?? null;
  const isEntered = drawingEntry !== null || isKnownAsEntered === true;
  return {
    drawingEntry,
    handleEnterDrawing,
    hasFailed,
    isEntered,
    isEntering,
    isEntryStatusReady: isEntered || isKnownAsEntered !== undefined,
  };
}
