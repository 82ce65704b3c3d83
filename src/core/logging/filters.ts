import type { Breadcrumb, CrashEvent, EventHint } from '@platform/crashReporting.types';
import { arrayGuard, stringGuard } from '@/core/guards/flat';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import type { FlagStore } from '@/core/store/storeHandle';
import { omitKeys } from '@/core/utilities/records';
import { isRecord } from './breadcrumbs';
import { logDev, logInfo } from './console';
import { BREADCRUMBS, CONSOLE_PREFIXES, ERROR_PREFIXES, ERRORS } from './dropLists';
import { stripCredentials } from './stripCredentials';

type ConfigStore = Pick<FlagStore, 'getState'>;

let store: ConfigStore | undefined;

/** Lets remote configuration decide which reports are dropped. */
export function injectStoreToSentry(given: ConfigStore): void {
  store = given;
}

const NAMES = ['email', 'firstName', 'lastName'];

/** What each extra would tell of the person. */
const PERSONAL_EXTRAS: Record<string, string[]> = {
  cart: ['customer', 'email'],
  voskCustomer: NAMES,
  shopifyCustomer: [...NAMES, 'displayName', 'emailAddress', 'phoneHome', 'phoneNumber', 'username'],
};

/** Always on a copy: what is reported may be what the app itself holds. */
const omitMembers = (value: unknown, names: string[]): unknown =>
  isRecord(value) ? omitKeys(value, names) : value;

/** Requests are noted with their whole address, and a customer's queries with the customer, alone or among others. */
function cleanData({ ...data }: Record<string, unknown>): Record<string, unknown> {
  if (typeof data.url === 'string') data.url = stripCredentials(data.url);
  if (isRecord(data.queryData)) {
    const { currentCustomer, ...queryData } = data.queryData;
    data.queryData = {
      ...omitKeys(queryData, NAMES),
      ...(currentCustomer !== undefined && { currentCustomer: omitMembers(currentCustomer, NAMES) }),
    };
  }
  return data;
}

function isDroppedBreadcrumb({ category, message = '' }: Breadcrumb): boolean {
  if (category === 'console') return CONSOLE_PREFIXES.some((prefix) => message.startsWith(prefix));
  return BREADCRUMBS.some((text) => message.includes(text));
}

export function beforeBreadcrumb<B extends Breadcrumb>(breadcrumb: B): B | null {
  if (isDroppedBreadcrumb(breadcrumb)) return null;
  const { category, message, data } = breadcrumb;
  return {
    ...breadcrumb,
    message: message && stripCredentials(message),
    data: category === 'console' ? undefined : data && cleanData(data),
  };
}

/** Reads the list anew each time: it changes with every fetch. */
function getDroppedErrors(): string[] {
  const text = store?.getState().flags.remoteConfig.sentry_exceptions_blacklist;
  const remote = parseJSON(text, arrayGuard(stringGuard), { ignoreError: true });
  return remote?.length ? remote : ERRORS;
}

const hasMessage = g.object({ message: g.string() });

function isDropped(thrown: unknown): boolean {
  if (thrown == null) return true;
  if (!hasMessage(thrown)) return false;
  const { message } = thrown;
  return (
    getDroppedErrors().some((text) => message.includes(text)) ||
    ERROR_PREFIXES.some((prefix) => message.startsWith(prefix))
  );
}

/** An error's own text may quote the request that failed. */
const stripException = <E extends CrashEvent>({ exception }: E): Pick<CrashEvent, 'exception'> => ({
  exception: exception && {
    ...exception,
    values: exception.values?.map(({ value, ...rest }) => ({
      ...rest,
      value: value && stripCredentials(value),
    })),
  },
});

export function beforeSend<E extends CrashEvent>(event: E, { originalException }: EventHint): E | null {
  const [exception] = event.exception?.values ?? [];
  if (isDropped(originalException)) {
    logInfo('Discarded Sentry Event:', exception, originalException);
    return null;
  }
  const extra = Object.entries(event.extra ?? {}).map(([name, value]) => [
    name,
    omitMembers(value, PERSONAL_EXTRAS[name] ?? []),
  ]);
  const sent = { ...event, ...stripException(event), extra: Object.fromEntries(extra) };
  logDev('Sentry Event:', exception, { event: sent, exception });
  return sent;
}
