import type { Interception } from '@services/core/testSessions';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { storeRows } from '@services/vosk/data/stores.data';
import { runHook } from '@tests/harness/runHook';
import { createTestClock } from '@tests/harness/testClock';
import { readVoskTokens, storeVoskTokens } from '@/backend/client/secureItems';
import { requestCustomerUpdate, voskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { changeFavoriteBrands, updateVoskCustomerPreferences } from '@/backend/loyalty/customer/preferences';
import { useRedeemMomentMutation } from '@/backend/loyalty/queries/moments';
import { sendRedemptionCode } from '@/backend/loyalty/queries/offers';
import * as customerAccount from '@/commerce/customer-account/customerAccount';
import { setCustomerAccountSessionState } from '@/commerce/customer-account/session';
import { getCustomerAccountSession } from '@/commerce/customer-account/storedSession';
import { showToast } from '@/components/ui/showToast/showToast';
import { explainFailure } from '@/core/changes/explainFailure';
import { RENEWAL_GAP_MS } from '@/core/constants';
import { getServiceTime } from '@/core/dates/serviceTime';
import { refetchStaleData } from '@/core/query/resume';
import { delay } from '@/core/utilities/timing';
import {
  deleteSavedAddress,
  saveCustomerAddress,
  savedAddressesQuery,
  updateAccountAddress,
  updatePreferredAccountAddress,
} from '@/customer/account/addresses';
import { refetchAccount, updateEmailMarketingSubscription } from '@/customer/account/profile';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { useKeepAccountCurrent } from '@/customer/account/useKeepAccountCurrent';
import { logout } from '@/customer/signOut/logout';
import { getStyleQuizAnswersFromVoskCustomer } from '@/reports/attributes/styleQuiz';
import { saveNewMember } from '@/screens/start/CreateAccountGate/saveNewMember';
import { toAnswers, toAnswersChange, toQuizChoices } from '@/screens/start/quiz/answers';
import { injectStore } from '@/shell/launch/injectStore';
import { store } from '@/state/store';
import { getAddressChanges, toFormValues } from './addressForm/addressValues';
import { type DetailsChange, saveDetails } from './detailsForm/saveDetails';

jest.mock('@/components/ui/showToast/showToast', () => ({ showToast: jest.fn() }));

/* How a member's changes are saved while the services are busy, slow or unreachable. */

const services = connectApp();
const time = createTestClock();

const getAccount = () => {
  const { customer } = store.getState().account;
  if (!customer) throw new Error('Nobody is signed in.');
  return customer;
};
const getAddressBook = () => savedAddressesQuery().read() ?? [];
const fetchAddressBook = () => savedAddressesQuery().fetch({ refetch: 'force' });
const getAddressId = (index: number) => getAddressBook()[index]?.id ?? '';

const home = { address1: '1 Elm Street', city: 'Albany', territoryCode: 'US', zoneCode: 'NY' };
const office = { ...home, address1: '2 Oak Street' };
const cabin = { id: '', address1: '9 Lake Road', city: 'Troy', countryCode: 'US', stateCode: 'NY' };

let members = 0;

/** Signs in a new member with a name and two addresses. */
async function signIn(): Promise<void> {
  members += 1;
  await authorizeCustomer(services, `member-${members}@corla.test`);
  await customerAccount.customerUpdate({ firstName: 'Ida', lastName: 'Cole' });
  for (const address of [home, office])
    await customerAccount.customerAddressCreate({ address, defaultAddress: false });
  await syncCustomerAccountAuthState();
  await fetchAddressBook();
}

beforeAll(() => {
  for (const method of ['error', 'info', 'log', 'warn'] as const) {
    jest.spyOn(console, method).mockImplementation();
  }
  injectStore();
});
beforeEach(() => time.finish(signIn()));
afterEach(async () => {
  time.delayResponses(0);
  await time.skipMinutes(3);
  await time.finish(logout());
});

const createChange = (changed: object): DetailsChange => ({
  account: getAccount(),
  showsSmsOptIn: true,
  storedBirthday: '',
  values: {
    birthday: '',
    firstName: getAccount().firstName ?? '',
    lastName: getAccount().lastName ?? '',
    phone: getAccount().phoneNumber?.phoneNumber ?? '',
    ...changed,
  },
});

type Edit = { save: () => Promise<unknown>; isSaved: () => boolean };

const newsletter: Edit = {
  save: () => updateEmailMarketingSubscription(true),
  isSaved: () => getAccount().emailAddress?.marketingState === 'SUBSCRIBED',
};
const edits: Record<string, Edit> = {
  'a name': {
    save: () => saveDetails(createChange({ firstName: 'Juno' })),
    isSaved: () => getAccount().firstName === 'Juno',
  },
  'the newsletter': newsletter,
  'a changed address': {
    save: () => updateAccountAddress({ id: getAddressId(0), city: 'Troy' }),
    isSaved: () => getAddressBook()[0]?.city === 'Troy',
  },
  'another default address': {
    save: () => updatePreferredAccountAddress(getAddressId(1)),
    isSaved: () => getAddressBook().findIndex(({ preferred }) => preferred) === 1,
  },
  'a removed address': {
    save: () => deleteSavedAddress(getAddressId(1)),
    isSaved: () => getAddressBook().length === 1,
  },
};
const address: Edit = {
  save: () => saveCustomerAddress(cabin),
  isSaved: () => getAddressBook().length === 3,
};
const phone: Edit = {
  save: () => saveDetails(createChange({ phone: '+12025550123' })),
  isSaved: () => getAccount().phoneNumber?.phoneNumber === '+12025550123',
};

/** Saves a change. Returns the duration in seconds, and the error message if it fails. */
async function measure(save: () => Promise<unknown>) {
  const start = performance.now();
  const error = await time.finish(save().then(() => undefined, explainFailure));
  return { error, seconds: Math.round((performance.now() - start) / 1000) };
}

const once = (fault: Partial<Interception>) => ({ ...fault, times: 1 });

/**
 * `fault` is an injected fault, or the seconds that each response takes. The other fields list how many seconds each
 * attempt takes, until one succeeds. A phone number takes two requests.
 */
const rows = [
  { fault: once({ status: 502 }), edit: [0], address: [0, 0], phone: [1] },
  { fault: once({ status: 503 }), edit: [0], address: [0, 0], phone: [1] },
  { fault: once({ status: 504 }), edit: [0], address: [0, 0], phone: [1] },
  { fault: once({ dropsRequest: true }), edit: [0], address: [1, 0], phone: [1] },
  { fault: once({ dropsResponse: true }), edit: [0], address: [0], phone: [1] },
  { fault: 4, edit: [4], address: [4], phone: [8] },
  { fault: 5.5, edit: [6], address: [6], phone: [10, 1] },
  { fault: 12, edit: [10, 2], address: [10, 2], phone: [10, 10, 4] },
];

const cases = rows.flatMap(({ fault, ...row }) => [
  ...Object.entries(edits).map(([name, edit]) => ({ name, fault, edit, durations: row.edit })),
  { name: 'a new address', fault, edit: address, durations: row.address },
  { name: 'a phone number', fault, edit: phone, durations: row.phone },
]);

test.each(cases)('$name is saved after $fault', async ({ durations, edit, fault }) => {
  if (typeof fault === 'number') time.delayResponses(fault);
  else await services.intercept({ service: edit === phone ? 'vosk' : 'customerAccount', ...fault });
  const attempts: number[] = [];
  let error: unknown;
  do {
    const attempt = await measure(edit.save);
    error = attempt.error;
    attempts.push(attempt.seconds);
  } while (error && attempts.length < durations.length);
  expect({ attempts, isSaved: edit.isSaved() }).toEqual({ attempts: durations, isSaved: true });
  // The services have the change, too.
  time.delayResponses(0);
  await time.skipMinutes(2);
  await time.finish(Promise.all([refetchAccount(), fetchAddressBook()]));
  expect(edit.isSaved()).toBe(true);
});

const backEndEdits: Record<string, Edit> = {
  'a birthday': {
    save: () => saveDetails(createChange({ birthday: '02/03/1990' })),
    isSaved: () => voskCustomerQuery().read()?.birthdate === '1990-02-03',
  },
  'a favorite brand': {
    save: () => changeFavoriteBrands(() => ['halden']),
    isSaved: () => voskCustomerQuery().read()?.preferredBrands?.join() === 'halden',
  },
  'a check-in': {
    async save() {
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
    isSaved: () => true,
  },
  'a code': {
    save: () => sendRedemptionCode('SOCKS'),
    isSaved: () => true,
  },
};

/** Makes the member's tokens expire in the given number of minutes. */
async function expireTokens(minutes: number): Promise<void> {
  // Tokens that were just issued would count as renewed.
  await delay(RENEWAL_GAP_MS);
  const end = getServiceTime() + minutes * 60_000;
  const session = await getCustomerAccountSession();
  if (session) await setCustomerAccountSessionState({ ...session, expiresAt: end });
  await storeVoskTokens({ ...(await readVoskTokens()), expiresAt: new Date(end).toISOString() });
}

const renewals = [
  { service: 'identity', match: 'refresh_token' },
  { service: 'vosk', match: 'accessTokenRefresh' },
];

test.each(
  [
    { minutes: 0, fault: once({ status: 502 }), maxSeconds: 2 },
    { minutes: 0, fault: once({ status: 503 }), maxSeconds: 2 },
    { minutes: 0, fault: once({ dropsRequest: true }), maxSeconds: 2 },
    { minutes: 4, fault: { status: 503 }, maxSeconds: 2 },
    { minutes: 4, fault: 20, maxSeconds: 1 },
  ].flatMap((row) =>
    Object.entries({ ...edits, address, phone, ...backEndEdits }).map(([name, edit]) => ({
      ...row,
      name,
      // Before a phone number is sent, the account is loaded with the shop's token, which is renewed separately.
      maxSeconds: edit === phone ? 2 * row.maxSeconds : row.maxSeconds,
      edit,
    })),
  ),
)(
  '$name is saved with a token that expires in $minutes minutes, even if its renewal fails with $fault',
  async (row) => {
    await time.finish(expireTokens(row.minutes));
    for (const renewal of renewals) {
      if (typeof row.fault === 'number') time.delayNext(renewal.match, { requestSeconds: row.fault });
      else await services.intercept({ ...renewal, ...row.fault });
    }
    const { error, seconds } = await measure(row.edit.save);
    expect({ error, isInTime: seconds <= row.maxSeconds, isSaved: row.edit.isSaved() }).toEqual({
      isInTime: true,
      isSaved: true,
    });
  },
);

test.each(Object.entries({ ...edits, address, phone }))(
  'without a connection, the member gets an error message: %s',
  async (_name, edit) => {
    for (const service of ['customerAccount', 'vosk'])
      await services.intercept({ service, dropsRequest: true });
    expect((await measure(edit.save)).error).toContain('There is no answer');
  },
);

test.each(Object.entries({ ...edits, address, phone }))(
  'a change that is saved after its timeout appears automatically: %s',
  async (_name, edit) => {
    time.delayResponses(edit === phone ? 5.5 : 12);
    expect((await measure(edit.save)).error).toContain('There is no answer');
    expect(edit.isSaved()).toBe(false);
    await time.finish(delay(15_000));
    expect(edit.isSaved()).toBe(true);
  },
);

test('a newsletter subscription from the website is shown, even if the responses are late', async () => {
  await time.finish(customerAccount.customerEmailMarketingSubscribe());
  time.delayResponses(6);
  await measure(newsletter.save);
  await time.finish(delay(15_000));
  expect(newsletter.isSaved()).toBe(true);
});

test('an address that was saved late and then deleted can be added again', async () => {
  time.delayResponses(12);
  expect((await measure(address.save)).error).toContain('There is no answer');
  await time.finish(delay(15_000));
  time.delayResponses(0);
  await measure(() => deleteSavedAddress(getAddressId(2)));
  await measure(address.save);
  await time.finish(fetchAddressBook());
  expect(address.isSaved()).toBe(true);
});

test.each([
  ['a new address', () => saveCustomerAddress({ ...cabin, stateCode: 'XX' })],
  ['a saved address', () => updateAccountAddress({ id: getAddressId(0), stateCode: 'XX' })],
])('a refusal that names a field is reported as soon as it arrives: %s', async (_name, save) => {
  time.delayResponses(3);
  expect(await measure(save)).toEqual({ seconds: 3, error: 'State is invalid for the country' });
});

test('a new member can sign up despite a 503 response, and their details are saved in two round trips', async () => {
  await time.finish(logout());
  await time.finish(authorizeCustomer(services, 'member-new@corla.test'));
  await services.intercept({ service: 'customerAccount', ...once({ status: 503 }) });
  await time.finish(syncCustomerAccountAuthState());
  // Without the record, Home would open instead of the sign-up form.
  expect(getAccount()).toMatchObject({ firstName: null });
  time.delayResponses(4);
  const values = { firstName: 'Ida', lastName: 'Cole', phone: '+12025550123', birthday: '02/03/1990' };
  const member = { ...createChange(values), wantsNewsletter: true, wantsSms: true };
  expect(await measure(() => saveNewMember(member))).toEqual({ seconds: 8 });
  expect(getAccount()).toMatchObject({
    firstName: 'Ida',
    emailAddress: { marketingState: 'SUBSCRIBED' },
    phoneNumber: { phoneNumber: '+12025550123' },
  });
});

const [NUMBER, SECOND, THIRD] = ['+12025550123', '+12025550124', '+12025550125'];

/** Returns the numbers and consents that were sent to the back-end. */
const getSentContacts = async () =>
  (await services.getReceivedRequests())
    .flatMap(({ body }) => (body.includes('customerUpdate(') ? JSON.parse(body).variables.input : []))
    .filter((input) => 'phoneNumber' in input)
    .map(({ phoneNumber, smsMarketingConsentState }) => [phoneNumber, smsMarketingConsentState]);

const savePhone = (number: string, wantsSms?: boolean) =>
  saveDetails({ ...createChange({ phone: number }), wantsSms });
const saveName = (firstName: string) => saveDetails(createChange({ firstName }));
const saveNewsletter = (wantsNewsletter: boolean) => saveNewMember({ ...createChange({}), wantsNewsletter });
async function saveCity(city: string): Promise<void> {
  const [saved = cabin] = getAddressBook();
  const changes = getAddressChanges({ ...toFormValues(saved), city }, saved);
  if (Object.keys(changes).length > 0) await updateAccountAddress({ id: saved.id, ...changes });
}

/** Changes that a member makes and reverts, and what the shop stores in the end. */
const revertedChanges: [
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

/** Retries until the change is saved. */
async function saveWithRetries(save: () => Promise<unknown>): Promise<void> {
  for (let attempts = 0; attempts < 5; attempts += 1) if (!(await measure(save)).error) return;
  throw new Error('The change was not saved.');
}

/** Returns the shop's record once all late requests have arrived. */
async function readShop() {
  time.delayResponses(0);
  await time.skipMinutes(2);
  const account = await time.finish(refetchAccount());
  return { ...account, addresses: await time.finish(fetchAddressBook()) };
}

test.each(
  revertedChanges.flatMap(([name, ...row]) => [0, 1, 3, 5, 8].map((wait) => [name, wait, ...row] as const)),
)(
  'a change that timed out can be reverted: %s, %i seconds later',
  async (name, wait, apply, revert, result) => {
    time.delayResponses(12);
    await measure(apply);
    // The first attempt has only loaded the record.
    if (name === 'a number') await measure(apply);
    await time.finish(delay(wait * 1000));
    await saveWithRetries(revert);
    expect(await readShop()).toMatchObject(result);
    if (name !== 'a number') return;
    const removal = [
      [NUMBER, 'UNSUBSCRIBED'],
      [null, undefined],
    ];
    expect(await getSentContacts()).toEqual([[NUMBER, 'SUBSCRIBED'], ...removal]);
  },
);

const contactRequest = { service: 'vosk', match: 'customerUpdate(' };

test.each([0, 2])('a number whose response was lost can be cleared %i minutes later', async (minutes) => {
  await services.intercept({ ...contactRequest, dropsResponse: true, times: 2 });
  expect((await measure(() => savePhone(NUMBER, true))).error).toBeTruthy();
  // The shop doesn't return the number yet.
  await time.skipMinutes(minutes);
  await saveWithRetries(() => savePhone('', false));
  expect((await getSentContacts()).slice(-2)).toEqual([
    [NUMBER, 'UNSUBSCRIBED'],
    [null, undefined],
  ]);
  expect(await readShop()).toMatchObject({ phoneNumber: null });
});

test('after a withdrawal of consent without a response, a later change does not send the consent again', async () => {
  await measure(() => savePhone(NUMBER, true));
  await services.intercept({ ...contactRequest, status: 503 });
  await measure(() => savePhone(NUMBER, false));
  await services.reset();
  await measure(() => saveName('Juno'));
  expect(await getSentContacts()).toEqual([[NUMBER, 'UNSUBSCRIBED']]);
});

test('a number is sent at most twice to a busy back-end', async () => {
  await services.intercept({ ...contactRequest, status: 503 });
  await measure(() => savePhone(NUMBER));
  expect(await getSentContacts()).toHaveLength(2);
});

test('saves a number while the previous request hangs', async () => {
  time.delayNext('FetchCustomer {', { responseSeconds: 28 });
  expect(await measure(phone.save)).toEqual({ seconds: 5 });
  expect(phone.isSaved()).toBe(true);
});

const refusal = {
  ...contactRequest,
  status: 200,
  body: { errors: [{ message: 'Phone has already been taken' }] },
};

test.each([
  ['cleared', ''],
  ['reverted', SECOND],
])('does not send a refused number again after it was %s', async (_how, previous) => {
  if (previous) await measure(() => savePhone(previous));
  await services.intercept(refusal);
  expect((await measure(() => savePhone(NUMBER))).error).toBeTruthy();
  const { length } = await getSentContacts();
  expect(await measure(() => savePhone(previous))).toEqual({ seconds: 0 });
  expect(await getSentContacts()).toHaveLength(length);
});

test('a number that is refused only after two 503 responses can be cleared', async () => {
  await services.intercept({ ...contactRequest, status: 503, times: 2 });
  await measure(() => savePhone(NUMBER));
  await services.intercept({ ...refusal, match: NUMBER });
  await saveWithRetries(() => savePhone(''));
  expect((await getSentContacts()).at(-1)).toEqual([null, undefined]);
});

const saveOnOtherDevice = (phoneNumber: string) => requestCustomerUpdate({ phoneNumber });

test.each([
  ['was late', 12],
  ['was lost', { ...contactRequest, dropsRequest: true }],
])('a number from another device is not replaced by one whose response %s', async (_how, fault) => {
  if (typeof fault === 'number') time.delayResponses(fault);
  else await services.intercept(fault);
  await measure(() => savePhone(NUMBER));
  await measure(() => savePhone(NUMBER));
  await time.finish(delay(15_000));
  time.delayResponses(0);
  await services.reset();
  const unchanged = createChange({});
  await time.finish(saveOnOtherDevice(SECOND));
  await time.skipMinutes(2);
  await measure(() => saveDetails(unchanged));
  expect(await readShop()).toMatchObject({ phoneNumber: { phoneNumber: SECOND } });
  const currentValues = createChange({});
  await time.finish(saveOnOtherDevice(THIRD));
  await measure(() => saveDetails(currentValues));
  expect(await readShop()).toMatchObject({ phoneNumber: { phoneNumber: THIRD } });
});

test('a name that another device has saved is not replaced by an earlier one that had no response', async () => {
  const app = runHook(useKeepAccountCurrent);
  await services.intercept({ service: 'customerAccount', dropsRequest: true });
  expect((await measure(() => saveName('Juno'))).error).toContain('There is no answer');
  // The shopper returns before the connection does.
  refetchStaleData();
  await time.finish(delay(1000));
  await services.reset();
  await time.finish(customerAccount.customerUpdate({ firstName: 'Zoe' }));
  refetchStaleData();
  await time.finish(delay(1000));
  await measure(() => saveDetails(createChange({})));
  expect(await readShop()).toMatchObject({ firstName: 'Zoe' });
  app.close();
});

test('a change on another device is shown soon after a return without a connection', async () => {
  const app = runHook(useKeepAccountCurrent);
  await time.skipMinutes(6);
  await time.finish(customerAccount.customerUpdate({ firstName: 'Zoe' }));
  await services.intercept({ service: 'customerAccount', dropsRequest: true, times: 2 });
  for (const _screen of ['first', 'next']) {
    refetchStaleData();
    await time.finish(delay(1000));
  }
  expect(getAccount().firstName).toBe('Zoe');
  app.close();
});

const addBrand = (brand: string) =>
  changeFavoriteBrands((brands) => (brands.includes(brand) ? brands : [...brands, brand]));
/** Saves a size as the quiz does. */
function saveSize(topSize: string) {
  const storedAnswers = getStyleQuizAnswersFromVoskCustomer(voskCustomerQuery().read());
  const choices = { ...toQuizChoices({ ...storedAnswers, bottomSize: 'M', shoesSize: 9 }), topSize };
  return updateVoskCustomerPreferences(toAnswers(choices), toAnswersChange(choices));
}
const readRecord = () => time.finish(voskCustomerQuery().fetch({ refetch: 'force' }));

const addFavoriteBrand = () => addBrand('halden');
const saveLargeSize = () => saveSize('XL');

test.each([
  ['a brand', 6, [10, 2], addFavoriteBrand, { preferredBrands: ['halden'] }],
  ['a brand', 12, [10, 10, 4], addFavoriteBrand, { preferredBrands: ['halden'] }],
  ['a size', 6, [10, 2], saveLargeSize, { preferredApparelSize: 'XL' }],
  ['a size', 12, [10, 10, 4], saveLargeSize, { preferredApparelSize: 'XL' }],
])(
  '%s is saved even if responses take %i seconds, with attempts of %j seconds',
  async (_name, responseSeconds, durations, save, result) => {
    time.delayResponses(responseSeconds);
    const seconds: number[] = [];
    for (const _duration of durations) seconds.push((await measure(save)).seconds);
    expect(seconds).toEqual(durations);
    time.delayResponses(0);
    expect(await readRecord()).toMatchObject(result);
  },
);

test('a brand whose request is still pending is kept when another one is added', async () => {
  time.delayNext('customerUpdate(', { requestSeconds: 15 });
  expect((await measure(() => addBrand('halden'))).error).toContain('There is no answer');
  await saveWithRetries(() => addBrand('mossember'));
  expect(await readRecord()).toMatchObject({ preferredBrands: ['halden', 'mossember'] });
});

test('replaces a size whose response is late with the one that the quiz shows', async () => {
  await measure(() => saveSize('M'));
  time.delayNext('customerUpdate(', { responseSeconds: 12 });
  expect((await measure(() => saveSize('XL'))).error).toContain('There is no answer');
  await saveWithRetries(() => saveSize('M'));
  expect(await readRecord()).toMatchObject({ preferredApparelSize: 'M' });
});

const birthday = { birthday: '02/03/1990' };
const partlySaved = expect.stringContaining('may not have been saved');

test.each<
  [string, { values: object; wantsNewsletter?: boolean; next?: 'retry' | 'signOut'; messages: unknown[] }]
>([
  ['with a birthday', { values: birthday, messages: [partlySaved] }],
  ['with a phone number', { values: { phone: '+12025550123' }, messages: [partlySaved] }],
  ['with the newsletter', { values: {}, wantsNewsletter: true, messages: [partlySaved] }],
  ['with names only', { values: {}, messages: [] }],
  ['after a second attempt that saves the rest', { values: birthday, next: 'retry', messages: [] }],
  ['after another customer has signed in', { values: birthday, next: 'signOut', messages: [] }],
])(
  'a new member whose names are saved late sees a message only if other details were not saved: %s',
  async (name, { messages, next, values, wantsNewsletter = false }) => {
    await time.finish(logout());
    await time.finish(authorizeCustomer(services, `late ${name}@corla.test`.replaceAll(' ', '-')));
    await time.finish(syncCustomerAccountAuthState());
    jest.mocked(showToast).mockClear();
    const member = { ...createChange({ firstName: 'Ida', lastName: 'Cole', ...values }), wantsNewsletter };
    const save = () => measure(() => saveNewMember(member));
    time.delayResponses(12);
    expect((await save()).error).toContain('There is no answer');
    time.delayResponses(0);
    if (next === 'retry') expect(await save()).toEqual({ seconds: 2 });
    if (next === 'signOut') {
      await time.finish(logout());
      await time.finish(signIn());
    }
    await time.finish(delay(15_000));
    expect(getAccount()).toMatchObject({ firstName: 'Ida' });
    expect(jest.mocked(showToast).mock.calls.map(([{ text2 }]) => text2)).toEqual(messages);
  },
);
