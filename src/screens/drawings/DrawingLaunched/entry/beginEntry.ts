import {
  addEnteredDrawing,
  type EntryOwner,
  enteredHereQuery,
  getEnteredDrawingStatus,
} from '@/backend/drawings/enteredDrawings';
import { fillEntryCart, findEntryCart } from '@/backend/drawings/entryCart';
import { drawingQuery, refetchDrawings } from '@/backend/drawings/queries';
import { type DrawingDetails, readDrawing } from '@/backend/drawings/readDrawing';
import { createInStoreDrawingEntry } from '@/backend/drawings/thunks';
import { explainPlace } from '@/backend/explainPlace';
import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';
import { getAppCheckToken } from '@/commerce/appCheckToken';
import { isMore, makeCurrency } from '@/commerce/products/money';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { hedgeRequest } from '@/core/changes/hedgeRequest';
import { perSession } from '@/core/session/session';
import type { Dispatch } from '@/core/store/actionTypes';
import { i18n, keys } from '@/i18n/i18n';
import { getDrawingName } from '@/screens/drawings/drawingFacts';
import { type EntryMode, getEntryModes } from '@/screens/drawings/entryModes';
import { locationPermission, RESULTS } from '@/state/permissions/permissions';
import { hasSize, hasStore, type SelectedSize, type SelectedStore } from '../DrawingDetailsContext';
import { getPhase } from '../phase';
import { createPreparation, type Step as PreparationStep } from './createPreparation';

export type EntryChoice = {
  drawing: DrawingDetails;
  drawingType: EntryMode | undefined;
  selectedSize?: SelectedSize;
  selectedStore?: SelectedStore;
};

/** The next step of an entry: its checkout, the confirmation of an entry that was made, or a drawing that is over. */
type Step = { owner: EntryOwner; checkoutUrl: string } | 'entered' | 'ended';

async function enterInStore(
  dispatch: Dispatch,
  drawingId: string,
  storeId: string,
  variantId: string,
): Promise<void> {
  const token = (await getAppCheckToken()) ?? '';
  const customer = await fetchVoskCustomer();
  const show = async () => {
    if (customer) await addEnteredDrawing(customer.id, drawingId, '');
    void refetchDrawings(drawingId);
  };
  try {
    await createInStoreDrawingEntry(dispatch, drawingId, storeId, variantId, token, show);
  } catch (error) {
    throw await explainPlace(error, keys.drawing.elsewhere);
  }
}

/** Whether a drawing can still be entered as the member has selected. */
const isOpenTo = (drawing: DrawingDetails, { drawingType, selectedSize, selectedStore }: EntryChoice) =>
  getPhase(drawing) === 'started' &&
  getEntryModes(drawing).some((mode) => mode === drawingType) &&
  hasSize(drawing, selectedSize) &&
  (drawingType === 'ONLINE' || hasStore(drawing, selectedStore));

const findPrice = ({ product }: DrawingDetails, size: SelectedSize) => {
  const price = product.variants.nodes.find(({ id }) => id === size.value)?.price;
  return makeCurrency(price?.amount, price?.currencyCode);
};

/** Refuses once if the size costs more than the member has seen. By the next press, they have seen it. */
function tellRise(seen: DrawingDetails, now: DrawingDetails, size: SelectedSize): void {
  if (!isMore(findPrice(now, size), findPrice(seen, size))) return;
  throw new ExplainedError(i18n.string(keys.cart.dearer, { title: getDrawingName(now) }));
}

/**
 * Finds out whether the member can enter, and prepares the checkout of an online entry. An entry in a store is then still to
 * be made.
 */
async function prepareEntry(
  dispatch: Dispatch,
  choice: EntryChoice & { selectedSize: SelectedSize },
  step: PreparationStep,
): Promise<Step | 'ready' | undefined> {
  const { drawingType, selectedSize } = choice;
  const ask = <T>(read: () => Promise<T>) => step(hedgeRequest(read));
  const query = drawingQuery(choice.drawing.id, (id) => readDrawing(id, ask));
  const [customer, drawing] = await Promise.all([
    step(fetchVoskCustomer()),
    // The drawing may have changed since it was shown, and the member may have entered on another device.
    step(query.fetch({ refetch: 'force' })),
  ]);
  if (!customer) throw new Error('Failed to enter drawing: No Vosk customer.');
  if (!drawing || getPhase(drawing) === 'ended') return 'ended';
  const owner = { voskCustomerId: customer.id, drawingId: drawing.id };
  // The cart comes first: a payment may be noted at any moment, and then there is an entry in its place.
  const cart = await ask(() => findEntryCart(owner));
  if (await getEnteredDrawingStatus(customer.id, drawing)) {
    // The entry may have been made in another tab, of which this page has not heard.
    void enteredHereQuery(customer.id).invalidate();
    return undefined;
  }
  if (cart?.isGone) return { owner, checkoutUrl: cart.checkoutUrl };
  if (!isOpenTo(drawing, choice)) throw new ExplainedError(i18n.string(keys.drawing.hasChanged));
  tellRise(choice.drawing, drawing, selectedSize);
  if (drawingType === 'IN_STORE') return 'ready';
  // The cart needs this proof, and then has it at once.
  await step(getAppCheckToken());
  const checkoutUrl = await step(
    fillEntryCart(
      dispatch,
      { ...owner, endAt: drawing.endAt },
      cart,
      customer.email ?? '',
      selectedSize.value,
      getDrawingName(drawing),
      drawing.sellingPlan?.id,
    ),
  );
  return { owner, checkoutUrl };
}

const createOwn = () => createPreparation<Step | 'ready' | undefined>();

/** One for each drawing: an entry that hangs holds up no other. Sizes of one drawing share its cart, and are queued. */
const getPreparations = perSession(() => new Map<string, ReturnType<typeof createOwn>>());

/** Makes an entry in a store, or prepares the checkout of an online one. No member gets a second entry. */
export async function beginEntry(dispatch: Dispatch, choice: EntryChoice): Promise<Step | undefined> {
  const { drawing, drawingType, selectedSize, selectedStore } = choice;
  if (!selectedSize) return undefined;
  if (getPhase(drawing) === 'ended') return 'ended';
  const preparations = getPreparations();
  const prepare = preparations.get(drawing.id) ?? createOwn();
  preparations.set(drawing.id, prepare);
  const next = await prepare(`${drawingType} ${selectedSize.value}`, (step) =>
    prepareEntry(dispatch, { ...choice, selectedSize }, step),
  );
  if (next !== 'ready') return next;

  if (!selectedStore || (await locationPermission.check()) !== RESULTS.GRANTED) return undefined;
  await enterInStore(dispatch, drawing.id, selectedStore.id, selectedSize.value);
  return 'entered';
}
