import type { Interception } from '@services/core/steering';
import { connectApp } from '@services/testing/connectApp';
import { signInToApp } from '@services/testing/signInToApp';
import { storeRows } from '@services/vosk/data/stores.data';
import { createAppTime } from '@tests/harness/appTime';
import { runHook } from '@tests/harness/runHook';
import { getVoskAccessToken, setVoskAccessToken } from '@/backend/client/secureItems';
import { changeFavoriteBrands } from '@/backend/loyalty/customer/changeFavoriteBrands';
import { voskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { openProgram } from '@/backend/loyalty/openProgram';
import { useRedeemMomentMutation } from '@/backend/loyalty/queries/moments';
import { openCustomerAccount } from '@/commerce/customer-account/openCustomerAccount';
import { setCustomerAccountSessionState } from '@/commerce/customer-account/session';
import { getCustomerAccountSession } from '@/commerce/customer-account/sessionStorage';
import { showToast } from '@/components/ui/showToast/showToast';
import { explainFailure } from '@/core/changes/explainFailure';
import { RENEWAL_GAP_MS } from '@/core/constants';
import { getServiceTime } from '@/core/dates/serviceTime';
import { triggerResume } from '@/core/query/resume';
import { delay } from '@/core/utilities/timing';
import {
  deleteSavedAddress,
  fetchSavedAddresses,
  saveCustomerAddress,
  updateAccountAddress,
  updatePreferredAccountAddress,
} from '@/customer/account/addresses';
import { refetchAccount, updateEmailMarketingSubscription } from '@/customer/account/profile';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { useCurrentAccount } from '@/customer/account/useCurrentAccount';
import { redeemCustomerOffer, updateVoskCustomerPreferences } from '@/customer/loyalty/loyalty';
import { logout } from '@/customer/signOut/logout';
import { getStyleQuizAnswersFromVoskCustomer } from '@/reports/attributes/styleQuiz';
import { saveNewMember } from '@/screens/start/CreateAccountGate/saveNewMember';
import { toAnswers, toChange, toChoices } from '@/screens/start/quiz/answers';
import { injectStore } from '@/shell/launch/injectStore';
import { store } from '@/state/store';
import { getChanges, toValues } from './addressForm/addressValues';
import { saveDetails } from './detailsForm/saveDetails';
import { useSavedAddresses } from './useSavedAddresses';

jest.mock('@/components/ui/showToast/showToast', () => ({ showToast: jest.fn() }));

/* How a member's changes are saved while the services are busy, slow or unreachable. */

const services = connectApp();
const time = createAppTime();
const { dispatch } = store;

const getAccount = () => {
  const { value } = store.getState().account.data;
  if (!value) throw new Error('Nobody is signed in.');
  return value;
};
const getBook = () => store.getState().account.addresses.value ?? [];
const getId = (place: number) => getBook()[place]?.id ?? '';

const home = { address1: '1 Elm Street', city: 'Albany', territoryCode: 'US', zoneCode: 'NY' };
const office = { ...home, address1: '2 Oak Street' };
const cabin = { id: '', address1: '9 Lake Road', city: 'Troy', countryCode: 'US', stateCode: 'NY' };

let members = 0;

/** Signs in a new member with a name and two addresses. */
async function signIn(): Promise<void> {
  members += 1;
  await signInToApp(services, `answers-${members}@corla.test`);
  const account = await openCustomerAccount();
  await account.customerUpdate({ firstName: 'Ida', lastName: 'Cole' });
  for (const address of [home, office])
    await account.customerAddressCreate({ address, defaultAddress: false });
  await syncCustomerAccountAuthState(dispatch);
  await fetchSavedAddresses(dispatch);
}

beforeAll(() => {
  for (const method of ['error', 'info', 'log', 'warn'] as const) {
    jest.spyOn(console, method).mockImplementation();
  }
  injectStore(store);
});
beforeEach(() => time.finish(signIn()));
afterEach(async () => {
  await services.reset();
  time.delayAnswers(0);
  await time.skip(3);
  await time.finish(logout(dispatch));
});

const fill = (changed: object) => ({
  account: getAccount(),
  asksForSms: true,
  storedBirthday: '',
  values: {
    birthday: '',
    firstName: getAccount().firstName ?? '',
    lastName: getAccount().lastName ?? '',
    phone: getAccount().phoneNumber?.phoneNumber ?? '',
    ...changed,
  },
});

type Press = { press: () => Promise<unknown>; isDone: () => boolean };

const newsletter: Press = {
  press: () => updateEmailMarketingSubscription(dispatch, true),
  isDone: () => getAccount().emailAddress?.marketingState === 'SUBSCRIBED',
};
const settings: Record<string, Press> = {
  'a name': {
    press: () => saveDetails(dispatch, fill({ firstName: 'Juno' })),
    isDone: () => getAccount().firstName === 'Juno',
  },
  'the newsletter': newsletter,
  'a changed address': {
    press: () => updateAccountAddress(dispatch, getId(0), { id: '', city: 'Troy' }),
    isDone: () => getBook()[0]?.city === 'Troy',
  },
  'another default address': {
    press: () => updatePreferredAccountAddress(dispatch, getId(1)),
    isDone: () => getBook().findIndex(({ preferred }) => preferred) === 1,
  },
  'a removed address': {
    press: () => deleteSavedAddress(dispatch, getId(1)),
    isDone: () => getBook().length === 1,
  },
};
const address: Press = {
  press: () => saveCustomerAddress(dispatch, cabin),
  isDone: () => getBook().length === 3,
};
const phone: Press = {
  press: () => saveDetails(dispatch, fill({ phone: '+12025550123' })),
  isDone: () => getAccount().phoneNumber?.phoneNumber === '+12025550123',
};

/** Runs a change, and returns the seconds until its outcome, with the error message if it fails. */
async function press(work: () => Promise<unknown>) {
  const start = performance.now();
  const told = await time.finish(work().then(() => undefined, explainFailure));
  return { seconds: Math.round((performance.now() - start) / 1000), told };
}

const once = (order: Partial<Interception>) => ({ ...order, times: 1 });

/**
 * A fault or the seconds that each response takes, and the seconds after which each press ends, until one succeeds. A
 * phone number takes two requests.
 */
const rows = [
  { trouble: once({ status: 502 }), setting: [0], address: [0, 0], phone: [1] },
  { trouble: once({ status: 503 }), setting: [0], address: [0, 0], phone: [1] },
  { trouble: once({ status: 504 }), setting: [0], address: [0, 0], phone: [1] },
  { trouble: once({ drop: true }), setting: [0], address: [1, 0], phone: [1] },
  { trouble: once({ lose: true }), setting: [0], address: [0], phone: [1] },
  { trouble: 4, setting: [4], address: [4], phone: [8] },
  { trouble: 5.5, setting: [6], address: [6], phone: [10, 1] },
  { trouble: 12, setting: [10, 2], address: [10, 2], phone: [10, 10, 4] },
];

const cases = rows.flatMap(({ trouble, ...row }) => [
  ...Object.entries(settings).map(([name, what]) => ({ name, trouble, what, ends: row.setting })),
  { name: 'a new address', trouble, what: address, ends: row.address },
  { name: 'a phone number', trouble, what: phone, ends: row.phone },
]);

test.each(cases)('$name is saved after $trouble', async ({ ends, trouble, what }) => {
  if (typeof trouble === 'number') time.delayAnswers(trouble);
  else await services.intercept({ service: what === phone ? 'vosk' : 'customerAccount', ...trouble });
  const seconds: number[] = [];
  for (let told: unknown = true; told && seconds.length < ends.length; ) {
    const outcome = await press(what.press);
    told = outcome.told;
    seconds.push(outcome.seconds);
  }
  expect({ seconds, isDone: what.isDone() }).toEqual({ seconds: ends, isDone: true });
  // The services have the change, too.
  time.delayAnswers(0);
  await time.skip(2);
  await time.finish(Promise.all([refetchAccount(dispatch), fetchSavedAddresses(dispatch)]));
  expect(what.isDone()).toBe(true);
});

const atBackEnd: Record<string, Press> = {
  'a birthday': {
    press: () => saveDetails(dispatch, fill({ birthday: '02/03/1990' })),
    isDone: () => voskCustomerQuery().read()?.birthdate === '1990-02-03',
  },
  'a favorite brand': {
    press: () => changeFavoriteBrands(() => ['halden']),
    isDone: () => voskCustomerQuery().read()?.preferredBrands?.join() === 'halden',
  },
  'a check-in': {
    async press() {
      const { address: coords } = storeRows[0];
      Object.assign(navigator, {
        geolocation: { getCurrentPosition: (callback: (at: object) => void) => callback({ coords }) },
        permissions: { query: async () => ({ state: 'granted' }) },
      });
      const hook = runHook(() => useRedeemMomentMutation());
      await hook.until(() => true);
      await hook.getCurrent().mutateAsync('101');
      await hook.until(({ data }) => data);
      hook.close();
    },
    isDone: () => true,
  },
  'a code': {
    press: () => redeemCustomerOffer(dispatch, 'SOCKS'),
    isDone: () => store.getState().loyalty.redeemedOffer.value !== undefined,
  },
};

/** Makes the member's tokens expire in so many minutes. */
async function expireTokens(minutes: number): Promise<void> {
  // Tokens that were just issued would count as renewed.
  await delay(RENEWAL_GAP_MS);
  const end = getServiceTime() + minutes * 60_000;
  const session = await getCustomerAccountSession();
  if (session) await setCustomerAccountSessionState({ ...session, expiresAt: end });
  await setVoskAccessToken({ ...(await getVoskAccessToken()), expiresAt: new Date(end).toISOString() });
}

const renewals = [
  { service: 'identity', match: 'refresh_token' },
  { service: 'vosk', match: 'accessTokenRefresh' },
];

test.each(
  [
    { minutes: 0, trouble: once({ status: 502 }), most: 2 },
    { minutes: 0, trouble: once({ status: 503 }), most: 2 },
    { minutes: 0, trouble: once({ drop: true }), most: 2 },
    { minutes: 4, trouble: { status: 503 }, most: 2 },
    { minutes: 4, trouble: 20, most: 1 },
  ].flatMap((row) =>
    Object.entries({ ...settings, address, phone, ...atBackEnd }).map(([name, what]) => ({
      ...row,
      name,
      // The record is loaded before a phone number is sent, with a token of the other service.
      most: what === phone ? 2 * row.most : row.most,
      what,
    })),
  ),
)('$name is saved with a token for $minutes minutes, though its renewal meets $trouble', async (row) => {
  await time.finish(expireTokens(row.minutes));
  for (const renewal of renewals) {
    if (typeof row.trouble === 'number') time.delayNext(renewal.match, { there: row.trouble });
    else await services.intercept({ ...renewal, ...row.trouble });
  }
  const { seconds, told } = await press(row.what.press);
  expect({ isDone: row.what.isDone(), isSoon: seconds <= row.most, told }).toEqual({
    isDone: true,
    isSoon: true,
  });
});

test.each([
  [
    'with a "Retry-After" of ten minutes gets no request before',
    { status: 503, headers: { 'retry-after': '600' } },
    600,
    725,
  ],
  ['that fails gets a request when the member returns', { status: 500 }, 0, 2],
])('a shop %s: the address book', async (_case, trouble, least, most) => {
  await services.intercept({ service: 'customerAccount', match: 'FetchSavedAddresses', ...trouble });
  const book = runHook(() => useSavedAddresses());
  await time.until(() => book.getCurrent().isError);
  await services.reset();
  const { length } = await services.received();
  const resuming = setInterval(triggerResume, 1000);
  const seconds = await time.until(() => {
    const { error, loading } = store.getState().account.addresses;
    return !error && !loading;
  });
  clearInterval(resuming);
  book.close();
  const requests = (await services.received()).slice(length);
  expect(requests.filter(({ body }) => body.includes('FetchSavedAddresses'))).toHaveLength(1);
  expect(seconds).toBeGreaterThanOrEqual(least);
  expect(seconds).toBeLessThan(most);
});

test.each(Object.entries({ ...settings, address, phone }))(
  'without a connection, the member gets an error message: %s',
  async (_name, what) => {
    for (const service of ['customerAccount', 'vosk']) await services.intercept({ service, drop: true });
    expect((await press(what.press)).told).toContain('There is no answer');
  },
);

test.each(Object.entries({ ...settings, address, phone }))(
  'a change that is saved after its timeout was reported appears by itself: %s',
  async (_name, what) => {
    time.delayAnswers(what === phone ? 5.5 : 12);
    expect((await press(what.press)).told).toContain('There is no answer');
    expect(what.isDone()).toBe(false);
    await time.finish(delay(15_000));
    expect(what.isDone()).toBe(true);
  },
);

test('a newsletter subscription from the web site is shown, even if the responses are late', async () => {
  await time.finish(openCustomerAccount().then((account) => account.customerEmailMarketingSubscribe()));
  time.delayAnswers(6);
  await press(newsletter.press);
  await time.finish(delay(15_000));
  expect(newsletter.isDone()).toBe(true);
});

test('an address that was saved late and then deleted can be added again', async () => {
  time.delayAnswers(12);
  expect((await press(address.press)).told).toContain('There is no answer');
  await time.finish(delay(15_000));
  time.delayAnswers(0);
  await press(() => deleteSavedAddress(dispatch, getId(2)));
  await press(address.press);
  await time.finish(fetchSavedAddresses(dispatch));
  expect(address.isDone()).toBe(true);
});

test.each([
  ['a new address', () => saveCustomerAddress(dispatch, { ...cabin, stateCode: 'XX' })],
  ['a saved one', () => updateAccountAddress(dispatch, getId(0), { id: '', stateCode: 'XX' })],
])('a refusal that names a field is reported as soon as it arrives: %s', async (_name, work) => {
  time.delayAnswers(3);
  expect(await press(work)).toEqual({ seconds: 3, told: 'State is invalid for the country' });
});

test('a new member can enter after one 503 response, and their details are saved in two more steps', async () => {
  await time.finish(logout(dispatch));
  await time.finish(signInToApp(services, 'answers-new@corla.test'));
  await services.intercept({ service: 'customerAccount', ...once({ status: 503 }) });
  await time.finish(syncCustomerAccountAuthState(dispatch));
  // Without the record, Home would open instead of the sign-up form.
  expect(getAccount()).toMatchObject({ firstName: null });
  time.delayAnswers(4);
  const values = { firstName: 'Ida', lastName: 'Cole', phone: '+12025550123', birthday: '02/03/1990' };
  const member = { ...fill(values), wantsNewsletter: true, wantsSms: true };
  expect(await press(() => saveNewMember(dispatch, member))).toEqual({ seconds: 8 });
  expect(getAccount()).toMatchObject({
    firstName: 'Ida',
    emailAddress: { marketingState: 'SUBSCRIBED' },
    phoneNumber: { phoneNumber: '+12025550123' },
  });
});

const [NUMBER, SECOND, THIRD] = ['+12025550123', '+12025550124', '+12025550125'];

/** Returns the numbers and consents that were sent to the back-end. */
const readContacts = async () =>
  (await services.received())
    .flatMap(({ body }) => (body.includes('customerUpdate(') ? JSON.parse(body).variables.input : []))
    .filter((input) => 'phoneNumber' in input)
    .map(({ phoneNumber, smsMarketingConsentState }) => [phoneNumber, smsMarketingConsentState]);

const savePhone = (number: string, wantsSms?: boolean) =>
  saveDetails(dispatch, { ...fill({ phone: number }), wantsSms });
const saveName = (firstName: string) => saveDetails(dispatch, fill({ firstName }));
const saveNewsletter = (wantsNewsletter: boolean) =>
  saveNewMember(dispatch, { ...fill({}), wantsNewsletter });
async function saveCity(city: string): Promise<void> {
  const [saved = cabin] = getBook();
  const changes = getChanges({ ...toValues(saved), city }, saved);
  if (Object.keys(changes).length > 0) await updateAccountAddress(dispatch, saved.id, { id: '', ...changes });
}

/** Changes that a member makes and reverts, and what the shop stores in the end. */
const reverted: [
  name: string,
  apply: () => Promise<unknown>,
  revert: () => Promise<unknown>,
  result: object,
][] = [
  ['a number', () => savePhone(NUMBER, true), () => savePhone('', false), { phoneNumber: null }],
  ['a name', () => saveName('Juno'), () => saveName('Ida'), { firstName: 'Ida' }],
  [
    'the newsletter',
    () => saveNewsletter(true),
    () => saveNewsletter(false),
    { emailAddress: { marketingState: 'UNSUBSCRIBED' } },
  ],
  ['an address', () => saveCity('Troy'), () => saveCity('Albany'), { addresses: [{ city: 'Albany' }, {}] }],
];

/** Retries until it succeeds. */
async function pressOn(work: () => Promise<unknown>): Promise<void> {
  for (let presses = 0; presses < 5; presses += 1) if (!(await press(work)).told) return;
  throw new Error('It is never done.');
}

/** Returns the shop's record once all late requests have arrived. */
async function readShop() {
  time.delayAnswers(0);
  await time.skip(2);
  const account = await time.finish(refetchAccount(dispatch));
  return { ...account, addresses: await time.finish(fetchSavedAddresses(dispatch)) };
}

test.each(reverted.flatMap(([name, ...row]) => [0, 1, 3, 5, 8].map((wait) => [name, wait, ...row] as const)))(
  'a change that timed out can be reverted: %s, %i seconds later',
  async (name, wait, apply, revert, result) => {
    time.delayAnswers(12);
    await press(apply);
    // The first press has only loaded the record.
    if (name === 'a number') await press(apply);
    await time.finish(delay(wait * 1000));
    await pressOn(revert);
    expect(await readShop()).toMatchObject(result);
    if (name !== 'a number') return;
    const gone = [
      [NUMBER, 'UNSUBSCRIBED'],
      [null, undefined],
    ];
    expect(await readContacts()).toEqual([[NUMBER, 'SUBSCRIBED'], ...gone]);
  },
);

const change = { service: 'vosk', match: 'customerUpdate(' };

test.each([0, 2])('a number whose response was lost can be cleared %i minutes later', async (minutes) => {
  await services.intercept({ ...change, lose: true, times: 2 });
  expect((await press(() => savePhone(NUMBER, true))).told).toBeTruthy();
  // The shop doesn't return the number yet.
  await time.skip(minutes);
  await pressOn(() => savePhone('', false));
  expect((await readContacts()).slice(-2)).toEqual([
    [NUMBER, 'UNSUBSCRIBED'],
    [null, undefined],
  ]);
  expect(await readShop()).toMatchObject({ phoneNumber: null });
});

test('a consent whose withdrawal had no response is not renewed by a later change', async () => {
  await press(() => savePhone(NUMBER, true));
  await services.intercept({ ...change, status: 503 });
  await press(() => savePhone(NUMBER, false));
  await services.reset();
  await press(() => saveName('Juno'));
  expect(await readContacts()).toEqual([[NUMBER, 'UNSUBSCRIBED']]);
});

test('a number is sent at most twice to a busy back-end', async () => {
  await services.intercept({ ...change, status: 503 });
  await press(() => savePhone(NUMBER));
  expect(await readContacts()).toHaveLength(2);
});

test('saves a number while the previous request hangs', async () => {
  time.delayNext('FetchCustomer {', { back: 28 });
  expect(await press(phone.press)).toEqual({ seconds: 5 });
  expect(phone.isDone()).toBe(true);
});

const refuse = { ...change, status: 200, body: { errors: [{ message: 'Phone has already been taken' }] } };

test.each([
  ['cleared', ''],
  ['typed back', SECOND],
])('a refused number that was %s is not sent again', async (_how, before) => {
  if (before) await press(() => savePhone(before));
  await services.intercept(refuse);
  expect((await press(() => savePhone(NUMBER))).told).toBeTruthy();
  const { length } = await readContacts();
  expect(await press(() => savePhone(before))).toEqual({ seconds: 0 });
  expect(await readContacts()).toHaveLength(length);
});

test('a number that is refused only after its response was lost can be cleared', async () => {
  await services.intercept({ ...change, status: 503, times: 2 });
  await press(() => savePhone(NUMBER));
  await services.intercept({ ...refuse, match: NUMBER });
  await pressOn(() => savePhone(''));
  expect((await readContacts()).at(-1)).toEqual([null, undefined]);
});

const saveElsewhere = async (number: string) => (await openProgram()).updateCustomerSmsContact(number);

test.each([
  ['came late', 12],
  ['was lost', { ...change, drop: true }],
])('a number from another device is not replaced by one whose response %s', async (_how, trouble) => {
  if (typeof trouble === 'number') time.delayAnswers(trouble);
  else await services.intercept(trouble);
  await press(() => savePhone(NUMBER));
  await press(() => savePhone(NUMBER));
  await time.finish(delay(15_000));
  time.delayAnswers(0);
  await services.reset();
  const unchanged = fill({});
  await time.finish(saveElsewhere(SECOND));
  await time.skip(2);
  await press(() => saveDetails(dispatch, unchanged));
  expect(await readShop()).toMatchObject({ phoneNumber: { phoneNumber: SECOND } });
  const seen = fill({});
  await time.finish(saveElsewhere(THIRD));
  await press(() => saveDetails(dispatch, seen));
  expect(await readShop()).toMatchObject({ phoneNumber: { phoneNumber: THIRD } });
});

test('a name that another device has saved is not replaced by an earlier one that had no response', async () => {
  const app = runHook(useCurrentAccount);
  await services.intercept({ service: 'customerAccount', drop: true });
  expect((await press(() => saveName('Juno'))).told).toContain('There is no answer');
  await services.reset();
  await time.finish(openCustomerAccount().then((account) => account.customerUpdate({ firstName: 'Zoe' })));
  triggerResume();
  await time.finish(delay(1000));
  await press(() => saveDetails(dispatch, fill({})));
  expect(await readShop()).toMatchObject({ firstName: 'Zoe' });
  app.close();
});

const addBrand = (brand: string) =>
  changeFavoriteBrands((brands) => (brands.includes(brand) ? brands : [...brands, brand]));
/** Saves a size as the quiz does. */
function saveSize(topSize: string) {
  const shown = getStyleQuizAnswersFromVoskCustomer(voskCustomerQuery().read());
  const choices = { ...toChoices({ ...shown, bottomSize: 'M', shoesSize: 9 }), topSize };
  return updateVoskCustomerPreferences(dispatch, toAnswers(choices), true, toChange(choices));
}
const readRecord = () => time.finish(voskCustomerQuery().fetch({ refetch: 'force' }));

const likeBrand = () => addBrand('halden');
const wearLarge = () => saveSize('XL');

test.each([
  ['a brand', 6, [10, 2], likeBrand, { preferredBrands: ['halden'] }],
  ['a brand', 12, [10, 10, 4], likeBrand, { preferredBrands: ['halden'] }],
  ['a size', 6, [10, 2], wearLarge, { preferredApparelSize: 'XL' }],
  ['a size', 12, [10, 10, 4], wearLarge, { preferredApparelSize: 'XL' }],
])(
  '%s is saved though responses take %i seconds, with presses of %j',
  async (_name, late, ends, work, result) => {
    time.delayAnswers(late);
    const seconds: number[] = [];
    for (const _end of ends) seconds.push((await press(work)).seconds);
    expect(seconds).toEqual(ends);
    time.delayAnswers(0);
    expect(await readRecord()).toMatchObject(result);
  },
);

test('a brand whose request is still pending is kept when another one is added', async () => {
  time.delayNext('customerUpdate(', { there: 15 });
  expect((await press(() => addBrand('halden'))).told).toContain('There is no answer');
  await pressOn(() => addBrand('mossember'));
  expect(await readRecord()).toMatchObject({ preferredBrands: ['halden', 'mossember'] });
});

test('replaces a size whose response is late with the one that the quiz shows', async () => {
  await press(() => saveSize('M'));
  time.delayNext('customerUpdate(', { back: 12 });
  expect((await press(() => saveSize('XL'))).told).toContain('There is no answer');
  await pressOn(() => saveSize('M'));
  expect(await readRecord()).toMatchObject({ preferredApparelSize: 'M' });
});

const birthday = { birthday: '02/03/1990' };
const partlySaved = expect.stringContaining('may not have been saved');

test.each<[string, { typed: object; wantsNewsletter?: boolean; next?: 'press' | 'leave'; told: unknown[] }]>([
  ['with a birthday', { typed: birthday, told: [partlySaved] }],
  ['with a phone number', { typed: { phone: '+12025550123' }, told: [partlySaved] }],
  ['with the newsletter', { typed: {}, wantsNewsletter: true, told: [partlySaved] }],
  ['with names only', { typed: {}, told: [] }],
  ['and a second press that saves the rest', { typed: birthday, next: 'press', told: [] }],
  ['and another customer', { typed: birthday, next: 'leave', told: [] }],
])(
  'a new member whose names are saved late is notified once of what was not sent: %s',
  async (name, { next, told, typed, wantsNewsletter = false }) => {
    await time.finish(logout(dispatch));
    await time.finish(signInToApp(services, `late ${name}@corla.test`.replaceAll(' ', '-')));
    await time.finish(syncCustomerAccountAuthState(dispatch));
    jest.mocked(showToast).mockClear();
    const member = { ...fill({ firstName: 'Ida', lastName: 'Cole', ...typed }), wantsNewsletter };
    const save = () => press(() => saveNewMember(dispatch, member));
    time.delayAnswers(12);
    expect((await save()).told).toContain('There is no answer');
    time.delayAnswers(0);
    if (next === 'press') expect(await save()).toEqual({ seconds: 2 });
    if (next === 'leave') {
      await time.finish(logout(dispatch));
      await time.finish(signIn());
    }
    await time.finish(delay(15_000));
    expect(getAccount()).toMatchObject({ firstName: 'Ida' });
    expect(jest.mocked(showToast).mock.calls.map(([{ text2 }]) => text2)).toEqual(told);
  },
);
