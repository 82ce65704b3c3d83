import { createInStoreDrawingEntry } from '@/backend/drawings/createInStoreDrawingEntry';
import {
  addEnteredDrawing,
  type EntryKey,
  enteredOnDeviceQuery,
  getEnteredDrawingStatus,
} from '@/backend/drawings/enteredDrawings';
import { fillEntryCart, findEntryCart } from '@/backend/drawings/entryCart';
import { drawingQuery, refetchDrawings } from '@/backend/drawings/queries';
import { type DrawingDetails, requestDrawing } from '@/backend/drawings/requestDrawing';
import { explainLocationError } from '@/backend/explainLocationError';
import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';
import { getAppCheckToken } from '@/commerce/appCheckToken';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { hedgeRequest } from '@/core/changes/hedgeRequest';
import { perSession } from '@/core/session/session';
import { isHigherPrice, makeCurrency } from '@/core/utilities/money';
import { i18n, keys } from '@/i18n/i18n';
import { getDrawingName } from '@/screens/drawings/drawingFormatters';
import { type EntryMode, getEntryModes } from '@/screens/drawings/entryModes';
import { locationPermission, RESULTS } from '@/state/permissions/permissions';
import { getDrawingPhase } from '../drawingPhase';
import { hasSize, hasStore, type SelectedSize, type SelectedStore } from '../entrySelection';
import { type AwaitResponse, createPreparation } from './createPreparation';

export type EntryChoice = {
  drawing: DrawingDetails;
  drawingType: EntryMode | undefined;
  selectedSize?: SelectedSize;
  selectedStore?: SelectedStore;
};

/** The next step of an entry: its checkout, its confirmation, or a message that the drawing has ended. */
type NextStep = { entryKey: EntryKey; checkoutUrl: string } | 'entered' | 'ended';

async function enterInStore(drawingId: string, storeId: string, variantId: string): Promise<void> {
  const token = (await getAppCheckToken()) ?? '';
  const customer = await fetchVoskCustomer();
  const onCreated = async () => {
    if (customer) await addEnteredDrawing(customer.id, drawingId);
    void refetchDrawings(drawingId);
  };
  try {
    await createInStoreDrawingEntry(drawingId, storeId, variantId, token, onCreated);
  } catch (error) {
    throw await explainLocationError(error, keys.drawing.elsewhere);
  }
}

/** Returns whether a drawing can still be entered with the member's selections. */
const canEnter = (drawing: DrawingDetails, { drawingType, selectedSize, selectedStore }: EntryChoice) =>
  getDrawingPhase(drawing) === 'started' &&
  getEntryModes(drawing).some((mode) => mode === drawingType) &&
  hasSize(drawing, selectedSize) &&
  (drawingType === 'ONLINE' || hasStore(drawing, selectedStore));

const findPrice = ({ product }: DrawingDetails, size: SelectedSize) => {
  const price = product.variants.nodes.find(({ id }) => id === size.value)?.price;
  return makeCurrency(price?.amount, price?.currencyCode);
};

/** Throws if the size costs more than the member has seen. By the next press, the new price is visible. */
function checkPrice(previous: DrawingDetails, current: DrawingDetails, size: SelectedSize): void {
  if (!isHigherPrice(findPrice(current, size), findPrice(previous, size))) return;
  throw new ExplainedError(i18n.string(keys.cart.dearer, { title: getDrawingName(current) }));
}

/**
 * Checks whether the member can enter, and prepares the checkout of an online entry. Returns `ready` if an in-store
 * entry can be created.
 */
async function prepareEntry(
  choice: EntryChoice & { selectedSize: SelectedSize },
  awaitResponse: AwaitResponse,
): Promise<NextStep | 'ready' | undefined> {
  const { drawingType, selectedSize } = choice;
  const request = <T>(read: () => Promise<T>) => awaitResponse(hedgeRequest(read));
  const query = drawingQuery(choice.drawing.id, (id) => requestDrawing(id, request));
  const [customer, drawing] = await Promise.all([
    awaitResponse(fetchVoskCustomer()),
    // The drawing may have changed since it was loaded, and the member may have entered on another device.
    awaitResponse(query.fetch({ refetch: 'force' })),
  ]);
  if (!customer) throw new Error('Failed to enter drawing: No Vosk customer.');
  if (!drawing || getDrawingPhase(drawing) === 'ended') return 'ended';
  const entryKey = { voskCustomerId: customer.id, drawingId: drawing.id };
  // The cart is loaded first: a payment may be recorded at any moment, which replaces the cart by an entry.
  const cart = await request(() => findEntryCart(entryKey));
  if (await getEnteredDrawingStatus(customer.id, drawing)) {
    // The entry may have been made in another tab, without an update of this page.
    void enteredOnDeviceQuery(customer.id).invalidate();
    return undefined;
  }
  if (cart?.isPaidOrExpired) return { entryKey, checkoutUrl: cart.checkoutUrl };
  if (!canEnter(drawing, choice)) throw new ExplainedError(i18n.string(keys.drawing.hasChanged));
  checkPrice(choice.drawing, drawing, selectedSize);
  if (drawingType === 'IN_STORE') return 'ready';
  // Fetched first, so that the cart can use the cached token.
  await awaitResponse(getAppCheckToken());
  const checkoutUrl = await awaitResponse(
    fillEntryCart(
      { ...entryKey, endAt: drawing.endAt },
      cart,
      customer.email ?? '',
      selectedSize.value,
      getDrawingName(drawing),
      drawing.sellingPlan?.id,
    ),
  );
  return { entryKey, checkoutUrl };
}

const createEntryPreparation = () => createPreparation<NextStep | 'ready' | undefined>();

/**
 * One per drawing, so that a pending entry doesn't block other drawings. The sizes of one drawing share its cart, so
 * their preparations run one after the other.
 */
const getPreparations = perSession(() => new Map<string, ReturnType<typeof createEntryPreparation>>());

/** Creates an in-store entry, or prepares the checkout of an online one. A member never gets a second entry. */
export async function beginEntry(choice: EntryChoice): Promise<NextStep | undefined> {
  const { drawing, drawingType, selectedSize, selectedStore } = choice;
  if (!selectedSize) return undefined;
  if (getDrawingPhase(drawing) === 'ended') return 'ended';
  const preparations = getPreparations();
  const prepare = preparations.get(drawing.id) ?? createEntryPreparation();
  preparations.set(drawing.id, prepare);
  const next = await prepare(`${drawingType} ${selectedSize.value}`, (awaitResponse) =>
    prepareEntry({ ...choice, selectedSize }, awaitResponse),
  );
  if (next !== 'ready') return next;

  if (!selectedStore || (await locationPermission.check()) !== RESULTS.GRANTED) return undefined;
  await enterInStore(drawing.id, selectedStore.id, selectedSize.value);
  return 'entered';
}
