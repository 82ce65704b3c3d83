import { renewToken } from '@/backend/client/renewToken';
import type { openProgram } from '@/backend/loyalty/openProgram';
import { SHOWN_AFTER_MS } from '@/backend/makeChange';
import { takeTurn } from '@/core/changes/takeTurn';
import { perSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { getFavoriteBrands } from '@/reports/attributes/styleQuiz';
import { readCustomer } from './readCustomer';
import { updateCustomer } from './updateCustomer';

type Brands = readonly string[];

/** Adds brands to a list, or takes them out. The other brands stay, and doing it twice is the same as doing it once. */
export type BrandsChange = (brands: Brands) => Brands;

type Program = Awaited<ReturnType<typeof openProgram>>;

const saveBrands = (program: Program, brands: Brands) => program.updateFavoriteBrands(brands);

type Recent = { changes: Set<BrandsChange>; answer?: VoskCustomer | null };

/** The changes of the last second, which the back-end may not show yet, and its answer to the last one. */
const getRecent = perSession<Recent>(() => ({ changes: new Set() }));

/** Saves more of the member's record together with the list. */
type More = { save: typeof saveBrands; isSaved: (customer: VoskCustomer) => boolean };

/**
 * Changes a member's favourite brands. The back-end saves them as a whole, so each change is made in the list that it has
 * now: another device may have changed it.
 */
export const changeFavoriteBrands = (
  change: BrandsChange,
  prepare: (held: VoskCustomer) => More = () => ({ save: saveBrands, isSaved: () => true }),
): Promise<VoskCustomer | null> =>
  takeTurn("the changes of a customer's favourite brands", async (inTime) => {
    await renewToken(inTime);
    const held = await inTime(readCustomer());
    const recent = getRecent();
    const brands = [...recent.changes, change].reduce<Brands>(
      (list, make) => make(list),
      getFavoriteBrands(held),
    );
    const { isSaved, save } = prepare(recent.answer ?? held);
    const changed = await updateCustomer({
      thing: 'favourite brands',
      send: (program) => save(program, brands),
      isMadeIn: (customer) => customer.preferredBrands?.join() === brands.join() && isSaved(customer),
    });
    recent.changes.add(change);
    recent.answer = changed;
    void delay(SHOWN_AFTER_MS).then(() => {
      recent.changes.delete(change);
      if (recent.answer === changed) recent.answer = undefined;
    });
    return changed;
  });
