import { inspect } from 'node:util';
import { connectStore } from '@/core/store/connectedStore';
import { initialFlags } from '@/core/store/flags';
import { remoteConfigDefaults } from '@/core/store/remoteConfigRecord';
import { beforeBreadcrumb, beforeSend } from './filters';

const consoleInfo = jest.spyOn(console, 'info').mockImplementation();
afterEach(() => consoleInfo.mockClear());

function setRemoteList(text: string) {
  const remoteConfig = { ...remoteConfigDefaults, sentry_exceptions_blacklist: text };
  connectStore({ dispatch: jest.fn(), getState: () => ({ flags: { ...initialFlags, remoteConfig } }) });
}

test.each<[string, unknown, string, boolean]>([
  ['nothing thrown', undefined, '[]', false],
  ['a message of the default list', new Error('Network Error | cart'), '[]', false],
  [
    'a message that is only in the default list, while there is a remote list',
    new Error('Network Error'),
    '["Boom"]',
    true,
  ],
  ['a message of the remote list', { message: 'It went Boom.' }, '["Boom"]', false],
  ['any message, if the remote list has an empty entry', new Error('New'), '[""]', false],
  [
    'a message of the default list, if the remote list is malformed',
    new Error('Network Error'),
    '[1]',
    false,
  ],
  ['a message that is in no list', new Error('New'), 'not JSON', true],
  ['a message that is dropped by its prefix', new Error("component with id: 'Modal7"), '["Boom"]', false],
  ['a thrown string', 'Network Error', '[]', true],
])('an error is reported or dropped by its message: %s', (_kind, originalException, remoteList, isSent) => {
  setRemoteList(remoteList);
  const event = { exception: { values: [{ type: 'Error', value: 'x' }] } };
  expect(beforeSend(event, { originalException }) !== null).toBe(isSent);
  const discarded = ['Discarded Sentry Event:', event.exception.values[0], originalException];
  expect(consoleInfo.mock.calls).toEqual(isSent ? [] : [discarded]);
});

test('a dropped event is logged without credentials', () => {
  const text = 'Network Error | {"accessToken":"S3cr"}';
  const exception = { values: [{ type: 'Error', value: text }] };
  expect(beforeSend({ exception }, { originalException: new Error(text) })).toBeNull();
  expect(inspect(consoleInfo.mock.calls)).toContain('Network Error');
  expect(inspect(consoleInfo.mock.calls)).not.toContain('S3cr');
});

test("an error's message is sent without credentials", () => {
  const values = [{ type: 'Error', value: 'Refused | {"accessToken":"S3cr"}' }];
  expect(beforeSend({ exception: { values } }, { originalException: 'x' })?.exception.values).toEqual([
    { type: 'Error', value: 'Refused | {"accessToken":""}' },
  ]);
});

const customer = { id: 'c1', email: 'a@b.test', firstName: 'Ann', lastName: 'Lee' };

test.each([
  [{ category: 'console', message: '%c action' }, null],
  [{ category: 'console', message: 'Breadcrumb: x' }, null],
  [
    { category: 'console', message: 'Require cycle: a', data: { a: 1 } },
    { category: 'console', message: 'Require cycle: a' },
  ],
  [{ category: 'info', message: 'A Require cycle: a' }, null],
  [{ category: 'touch' }, { category: 'touch' }],
  [{ message: 'Error: {"idToken":"S3cr"}' }, { message: 'Error: {"idToken":""}' }],
  [
    { message: 'Query', data: { queryData: { currentCustomer: customer, a: 1 } } },
    { message: 'Query', data: { queryData: { currentCustomer: { id: 'c1' }, a: 1 } } },
  ],
  [
    { message: 'Query', data: { queryData: customer } },
    { message: 'Query', data: { queryData: { id: 'c1' } } },
  ],
  [
    { category: 'xhr', data: { method: 'GET', url: 'https://shop.test/?apiKey=S3cr&q=a' } },
    { category: 'xhr', data: { method: 'GET', url: 'https://shop.test/?apiKey=&q=a' } },
  ],
])('the breadcrumb %j is dropped, or sent without personal data', (breadcrumb, expected) => {
  expect(beforeBreadcrumb(breadcrumb)).toEqual(expected);
  expect(customer.email).toBe('a@b.test');
});
