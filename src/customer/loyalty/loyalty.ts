import { keepCustomer } from '@/backend/loyalty/customer/keepCustomer';
import { openProgram } from '@/backend/loyalty/openProgram';
import { logError } from '@/core/logging/console';
import type { AsyncActionTypes, Dispatch } from '@/core/store/actionTypes';
import { asyncGraphQLPaginateOfferAction, awaitableAsyncGraphQLAction } from '@/core/store/asyncActions';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import type { StyleQuizAnswers } from '@/reports/attributes/styleQuiz';
import { loyaltyActions } from '@/state/slices/loyaltyActions';

/** What members do in the loyalty program. A failure shows in the store; that of a change also reaches whoever made it. */

const PAGE_SIZE = 10;

/** Returns at once; the offers come into the store together, when the last page is there. */
export const getExclusiveContent = (dispatch: Dispatch): void =>
  asyncGraphQLPaginateOfferAction(
    async (cursor) => (await openProgram()).getExclusiveContent(PAGE_SIZE, cursor),
    loyaltyActions.getExclusiveContent,
    dispatch,
    'getExclusiveContent',
  );

const fetchOffer = async (offerId: string) => (await openProgram()).getOffer(offerId);

let newest: ReturnType<typeof fetchOffer>;

/** There is room for one offer: of two that are asked for, the later one counts, whichever answer comes first. */
async function readOffer(offerId: string) {
  const asked = fetchOffer(offerId);
  newest = asked;
  await Promise.allSettled([asked]);
  return newest;
}

export const getOffer = (dispatch: Dispatch, offerId: string) =>
  awaitableAsyncGraphQLAction(readOffer(offerId), loyaltyActions.getOffer, dispatch, 'getOffer', { offerId });

const redeem = async (code: string) => (await openProgram()).redeemCustomerOffer(code);

/** Rejects with what the back-end has against the code. */
export const redeemCustomerOffer = (dispatch: Dispatch, code: string) =>
  awaitableAsyncGraphQLAction(
    redeem(code),
    loyaltyActions.redeemCustomerOffer,
    dispatch,
    'redeemCustomerOffer',
    { code },
    true,
  );

type Update = { customerUpdate: { customer: VoskCustomer | null } | null };
type Program = Awaited<ReturnType<typeof openProgram>>;

async function sendUpdate(send: (program: Program) => Promise<Update>): Promise<Update> {
  const answer = await send(await openProgram());
  if (!answer?.customerUpdate) throw new Error('The back-end has not said what became of the change.');
  keepCustomer(answer.customerUpdate.customer).catch(logError);
  return answer;
}

const updateCustomer = (
  dispatch: Dispatch,
  types: AsyncActionTypes<NonNullable<Update>>,
  name: string,
  data: object,
  send: (program: Program) => Promise<Update>,
) => awaitableAsyncGraphQLAction(sendUpdate(send), types, dispatch, name, data, true);

export const updateVoskCustomerBirthday = (dispatch: Dispatch, birthday: string) =>
  updateCustomer(
    dispatch,
    loyaltyActions.updateVoskCustomerBirthday,
    'updateCustomerBirthday',
    { birthday },
    (program) => program.updateCustomerBirthday(birthday),
  );

export const updateVoskCustomerPreferences = (
  dispatch: Dispatch,
  styleQuizAnswers: StyleQuizAnswers,
  preferenceQuizzCompleted: boolean,
) =>
  updateCustomer(
    dispatch,
    loyaltyActions.updateVoskCustomerPreferences,
    'updateVoskCustomerPreferences',
    { styleQuizAnswers },
    (program) => program.updateCustomerPreferences(styleQuizAnswers, preferenceQuizzCompleted),
  );

/** Without a consent the one that is stored stays as it is. */
export const updateVoskCustomerSmsContact = (
  dispatch: Dispatch,
  phoneNumber: string,
  smsMarketingConsentState?: 'SUBSCRIBED' | 'UNSUBSCRIBED',
) =>
  updateCustomer(
    dispatch,
    loyaltyActions.updateVoskCustomerSmsContact,
    'updateVoskCustomerSmsContact',
    { phoneNumber, smsMarketingConsentState },
    (program) => program.updateCustomerSmsContact(phoneNumber, smsMarketingConsentState),
  );

/** The choice just submitted, which the forms show until the back-end knows it. */
export function setSmsMarketingOverride(dispatch: Dispatch, value?: boolean): void {
  dispatch({ type: loyaltyActions.setSmsMarketingOverride, key: 'smsMarketingOverride', value });
}
