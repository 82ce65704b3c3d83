import type { Breadcrumb, CrashEvent, EventHint } from '@platform/vendors/crashReporting.types';
import { g } from '@/core/guards/g';
import { isStringArray } from '@/core/guards/guards';
import { parseJSON } from '@/core/guards/validate';
import type { AppReduxStore } from '@/core/store/flagStore';
import { omitKeys } from '@/core/utilities/records';
import { isRecord } from './breadcrumbs';
import { logDev, logInfo } from './console';
import {
  DROPPED_BREADCRUMBS,
  DROPPED_CONSOLE_PREFIXES,
  DROPPED_ERROR_PREFIXES,
  DROPPED_ERRORS,
} from './dropLists';
import { redact } from './redact';
import { redactText } from './redactText';

type ConfigStore = Pick<AppReduxStore, 'getState'>;

let store: ConfigStore | undefined;

/** Sets the store whose remote configuration decides which reports are dropped. */
export function injectStoreToSentry(configStore: ConfigStore): void {
  store = configStore;
}

function isDroppedBreadcrumb({ category, message = '' }: Breadcrumb): boolean {
  if (category === 'console') return DROPPED_CONSOLE_PREFIXES.some((prefix) => message.startsWith(prefix));
  return DROPPED_BREADCRUMBS.some((text) => message.includes(text));
}

export function beforeBreadcrumb<B extends Breadcrumb>(breadcrumb: B): B | null {
  if (isDroppedBreadcrumb(breadcrumb)) return null;
  const { category, message, data } = breadcrumb;
  return {
    ...breadcrumb,
    message: message && redactText(message),
    // Breadcrumbs of requests contain the whole URL, and those of queries may contain the customer's data.
    data: category === 'console' ? undefined : data && redact(data),
  };
}

/** Read for each report, since remote configuration may change. */
function getDroppedErrors(): string[] {
  const text = store?.getState().flags.remoteConfig.sentry_exceptions_blacklist;
  const remote = parseJSON(text, isStringArray, { ignoreError: true });
  return remote?.length ? remote : DROPPED_ERRORS;
}

const hasMessage = g.object({ message: g.string() });

function isDropped(thrown: unknown): boolean {
  if (thrown == null) return true;
  if (!hasMessage(thrown)) return false;
  const { message } = thrown;
  return (
    getDroppedErrors().some((text) => message.includes(text)) ||
    DROPPED_ERROR_PREFIXES.some((prefix) => message.startsWith(prefix))
  );
}

/** An error's message may quote the request that failed. */
const redactException = <E extends CrashEvent>({ exception }: E): Pick<CrashEvent, 'exception'> => ({
  exception: exception && {
    ...exception,
    values: exception.values?.map(({ value, ...rest }) => ({ ...rest, value: value && redactText(value) })),
  },
});

export function beforeSend<E extends CrashEvent>(event: E, { originalException }: EventHint): E | null {
  const [exception] = event.exception?.values ?? [];
  if (isDropped(originalException)) {
    logInfo('Discarded Sentry Event:', exception, originalException);
    return null;
  }
  const { cart, ...otherExtras } = event.extra ?? {};
  const extra = { ...otherExtras, ...(isRecord(cart) && { cart: omitKeys(cart, ['customer']) }) };
  const sent = { ...event, ...redactException(event), extra: redact(extra) };
  logDev('Sentry Event:', exception, { event: sent, exception });
  return sent;
}
