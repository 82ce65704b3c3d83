/*
 * Decides what reaches the crash reports: one hook takes breadcrumbs, the other events, and both
 * return null to drop their input or a redacted copy to send. Events are judged by the value that
 * was thrown, against a list from the connected store's remote configuration or, failing that, the
 * built-in one.
 */
import { isObject } from '@framework/guards/isObject';
import type { Breadcrumb, CrashEvent, EventHint } from '@platform/vendors/crashReporting.types';
import { g, isStringArray } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { getConnectedStore } from '@/core/store/connectedStore';
import { omitKeys } from '@/core/utilities/records';
import { logInfo } from './console';
import {
  DROPPED_BREADCRUMBS,
  DROPPED_CONSOLE_PREFIXES,
  DROPPED_ERROR_PREFIXES,
  DROPPED_ERRORS,
} from './dropLists';
import { redact } from './redact';
import { redactText } from './redactText';

function isDroppedBreadcrumb({ category, message = '' }: Breadcrumb): boolean {
  // Console breadcrumbs are matched by the start of their message alone; the other list, which
  // matches anywhere, is never applied to them.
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
  const text = getConnectedStore()?.getState().flags.remoteConfig.sentry_exceptions_blacklist;
  const remote = parseJSON(text, isStringArray, { ignoreError: true });
  // An empty remote list counts as none, so it can't switch off the built-in list.
  return remote?.length ? remote : DROPPED_ERRORS;
}

const hasMessage = g.object({ message: g.string() });

function isDropped(thrown: unknown): boolean {
  // Events that carry no thrown value are dropped too.
  if (thrown == null) return true;
  if (!hasMessage(thrown)) return false;
  const { message } = thrown;
  // The prefixes apply even when a remote list replaces the built-in texts.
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
  if (isDropped(originalException)) {
    logInfo('Discarded Sentry Event:', event.exception?.values?.[0], originalException);
    return null;
  }
  // The cart is taken out of the extras and put back only if it is an object, without its
  // customer. Spreading false adds nothing.
  const { cart, ...otherExtras } = event.extra ?? {};
  const extra = { ...otherExtras, ...(isObject(cart) && { cart: omitKeys(cart, ['customer']) }) };
  // The redacted exception must come after the event's own members to replace them.
  return { ...event, ...redactException(event), extra: redact(extra) };
}
