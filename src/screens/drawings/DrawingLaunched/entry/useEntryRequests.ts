import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { addEnteredDrawing } from '@/backend/drawings/enteredDrawings';
import { forgetEntryCart, isEntryPaid, openEntryCart } from '@/backend/drawings/entryCart';
import { drawingQuery } from '@/backend/drawings/queries';
import {
  clearDrawingEntry,
  createInStoreDrawingEntry,
  createOnlineDrawingEntry,
} from '@/backend/drawings/thunks';
import { getAppCheckToken } from '@/commerce/attestation';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logSentryError } from '@/core/logging/crashReports';
import { withTimeout } from '@/core/utilities/timing';
import type { DrawingEntryAnswer, EnteredDrawing } from '@/records/loyalty/drawings';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { getDrawingName } from '@/screens/drawings/drawingFacts';
import type { RootState } from '@/state/store';
import type { SelectedSize, SelectedStore } from '../DrawingDetailsContext';
import type { ShownDrawing } from '../shownDrawing';
import { useEntryCheckout } from './useEntryCheckout';

const ANSWER_TIMEOUT_MS = 30 * ONE_SECOND_IN_MS;

const answerTo = <T>(question: Promise<T>): Promise<T> =>
  withTimeout(question, ANSWER_TIMEOUT_MS, 'The service does not answer.');

/** An entry was made, or could not be made, or the shopper has thought better of it. */
type Outcome = 'entered' | 'failed' | 'left';

/** The two ways to make an entry. Each knows for sure whether there is one, whatever became of the answers. */
export function useEntryRequests(drawing: ShownDrawing, customer: VoskCustomer | null | undefined) {
  const { isFocused } = useNavigation();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const [newEntry, setNewEntry] = useState<EnteredDrawing>();

  /** The back-end takes a while to list an entry; until then the device remembers it. */
  const keepEntry = async (answer?: DrawingEntryAnswer) => {
    await addEnteredDrawing(customer?.id ?? '', drawing.id, '');
    setNewEntry(answer?.drawingEntryInStoreCreate.drawingEntry);
    clearDrawingEntry(dispatch);
  };
  const owner = { customerId: customer?.id ?? '', drawingId: drawing.id };
  const keepOnlineEntry = async () => {
    await keepEntry(await createOnlineDrawingEntry(dispatch));
    await forgetEntryCart(owner);
  };
  const checkOut = useEntryCheckout(keepOnlineEntry);

  /** Finds an entry that was paid for when the checkout could not tell of it. */
  const findPaidEntry = async (): Promise<boolean> => {
    const isPaid = await answerTo(isEntryPaid(owner));
    if (isPaid) await keepOnlineEntry();
    return isPaid;
  };

  /** Finds an entry of another device, too. */
  const readEntry = async () =>
    (await answerTo(drawingQuery(drawing.id).fetch({ refetch: 'always' })))?.drawingEntry;

  const enterOnline = async (size: SelectedSize): Promise<Outcome> => {
    const plan = drawing.sellingPlan?.id;
    const [entry, answer] = await Promise.all([
      readEntry(),
      answerTo(
        openEntryCart(dispatch, owner, customer?.email ?? '', size.value, getDrawingName(drawing), plan),
      ),
    ]);
    if (entry) return 'left';
    const url = answer?.cartCreate?.cart?.checkoutUrl;
    if (!url) {
      const data = { data: answer };
      logSentryError('Missing checkout URL during drawing entry.', 'Drawing Entered', { data });
      return 'failed';
    }
    // A checkout must not come up over what the shopper has gone on to.
    if (!isFocused()) return 'left';
    const { error, isCompleted } = await checkOut(url);
    if (error) {
      const data = { drawing, drawingId: drawing.id, selectedSize: size };
      logSentryError(error, 'drawing-checkout-error', { data });
    }
    if (isCompleted || (await findPaidEntry())) return 'entered';
    if (!error) return 'left';
    // A cart that can't be paid for any more makes room for a new one.
    if (!error.recoverable) await forgetEntryCart(owner);
    return 'failed';
  };

  const enterInStore = async (size: SelectedSize, { id }: SelectedStore): Promise<Outcome> => {
    const token = (await getAppCheckToken()) ?? '';
    const answer = await createInStoreDrawingEntry(dispatch, drawing.id, id, size.value, token);
    if (!answer) {
      const cause = store.getState().drawing.drawingEntry.error;
      throw new Error('Error creating in-store drawing entry.', { cause });
    }
    await keepEntry(answer);
    return 'entered';
  };

  return { enterInStore, enterOnline, findPaidEntry, newEntry, readEntry };
}
