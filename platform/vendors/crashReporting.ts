import type { Breadcrumb, ClientOptions, CrashFilters, ReportDetails } from './crashReporting.types';
import { record } from './recorded';

type Client = typeof import('@sentry/react-native');
type Message = (client: Client) => void;

const WAITING_LIMIT = 50;

/** Messages from before the client has loaded. They are dropped if no client will be loaded. */
let waiting: Message[] | undefined = [];
let client: Client | undefined;
let filters: CrashFilters = { beforeBreadcrumb: (breadcrumb) => breadcrumb, beforeSend: (event) => event };

function send(message: Message): void {
  if (client) message(client);
  else if (waiting) waiting = [...waiting, message].slice(-WAITING_LIMIT);
}

/** Starts the crash reports. The client is large, so it is loaded only if there is an address to report to. */
export async function startClient({ dsn, ...given }: ClientOptions): Promise<void> {
  filters = given;
  if (!dsn) {
    waiting = undefined;
    return;
  }
  client = await import('@sentry/react-native');
  client.init({ dsn, ...given });
  for (const message of waiting ?? []) message(client);
  waiting = undefined;
}

export function addBreadcrumb(breadcrumb: Breadcrumb): void {
  const kept = filters.beforeBreadcrumb(breadcrumb);
  if (!kept) return;
  record('crashReporting', 'addBreadcrumb', kept);
  send((held) => held.addBreadcrumb(kept));
}

export function captureError(error: Error, details: ReportDetails, originalException: unknown): void {
  const event = { exception: { values: [{ type: error.name, value: error.message }] }, ...details };
  const kept = filters.beforeSend(event, { originalException });
  if (!kept) return;
  record('crashReporting', 'captureError', kept);
  send((held) => held.captureException(error, { captureContext: details, originalException }));
}

/** Does nothing, since the client follows the page's address by itself. */
export function registerNavigation(_container: unknown): void {}
