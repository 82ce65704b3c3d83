import { isObject } from '@framework/guards/isObject';
import { checkPermission } from '@platform/device/permissions';
import { captureError } from '@platform/vendors/crashReporting';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { isInternalBuild, isProdEnv } from '@/core/constants';
import { g } from '@/core/guards/g';
import { getLocale } from '@/core/locale/getLocale';
import { SessionOverError } from '@/core/session/session';
import { getConnectedStore } from '@/core/store/connectedStore';
import { getDeviceId } from '@/core/utilities/device';
import { cleanObject } from '@/core/utilities/records';
import { toRecord } from './breadcrumbs';
import { logError } from './console';
import { redact } from './redact';

type QueryReader = (key: readonly unknown[]) => unknown;
type Options = {
  tags?: Record<string, string | undefined>;
  data?: unknown;
  /** Reports the error even if it was reported before. */
  allowDuplicate?: boolean;
};

let getQueryData: QueryReader = () => undefined;

/**
 * Gives reports access to the query cache. An import would be circular, since the cache reports its own failures here.
 */
export function injectCacheToLogging(reader: QueryReader): void {
  getQueryData = reader;
}

/** Reads a value for a report. Never rejects, since this failure may be the one that is being reported. */
async function tryRead<T>(reader: () => Promise<T>): Promise<T | undefined> {
  try {
    return await reader();
  } catch (error) {
    logError(error);
    return undefined;
  }
}

async function collectExtras(error: Error, name: string) {
  // Read before the first `await`, so that the report has the state at the time of the error.
  const state = getConnectedStore()?.getState();
  return {
    cart: state?.cart?.data.value,
    deviceId: await tryRead(getDeviceId),
    voskCustomer: getQueryData(['vosk', 'customer']),
    errorMessage: error.message,
    flags: state?.flags,
    isDevApp: isInternalBuild,
    isDevMode: false,
    isProd: isProdEnv,
    locale: await tryRead(getLocale),
    name,
    permissions: {
      location: await tryRead(() => checkPermission('location')),
      notifications: await tryRead(() => checkPermission('notifications')),
    },
    shopifyCustomer: state?.account?.customer,
    shopifyCustomerTags: getQueryData(['shopify', 'customer-tags']),
  };
}

const isErrorRecord = g.object({
  message: g.string(),
  name: g.unknown(),
  code: g.unknown(),
  statusCode: g.unknown(),
});

/** Converts any thrown value to an error, since reports only accept errors. */
function normalizeError(thrown: unknown): Error {
  if (thrown instanceof Error) return thrown;
  if (typeof thrown === 'string') return new Error(thrown);
  if (!isErrorRecord(thrown)) return new Error(JSON.stringify(thrown));
  const { message, name, code, statusCode } = thrown;
  const error = new Error(message);
  error.name = typeof name === 'string' ? name : 'NonErrorException';
  if (typeof code === 'string') Object.assign(error, { code });
  if (typeof statusCode === 'string' || typeof statusCode === 'number') Object.assign(error, { statusCode });
  return error;
}

const hasId = g.object({ id: g.string() });

async function report(thrown: unknown, name: string, { tags, data }: Options): Promise<void> {
  const error = normalizeError(thrown);
  const extra = await collectExtras(error, name);
  const customer = extra.voskCustomer;
  const details = {
    tags: cleanObject({ name, transaction: name, type: name, ...tags }),
    contexts: {
      exception: redact({ exception: error }),
      ...(error !== thrown && isObject(thrown) && { originalException: redact(thrown) }),
      ...(data !== undefined && { data: redact(toRecord(data)) }),
    },
    extra: redact(extra),
    ...(hasId(customer) && { user: { id: customer.id } }),
  };
  captureError(error, details, thrown);
}

/** Errors that were already reported, since the same error may pass several handlers. */
const reported = new WeakSet<object>();

/**
 * Reports an error, or any other thrown value, under a short name. Never throws. Ignores refusals by services and the
 * end of a session, since both are expected.
 */
export function logSentryError(thrown: unknown, name: string, options: Options = {}): void {
  if (thrown instanceof SessionOverError || thrown instanceof ExplainedError) return;
  if (thrown instanceof Error) {
    if (reported.has(thrown) && !options.allowDuplicate) return;
    reported.add(thrown);
  }
  report(thrown, name, options).catch(logError);
}
