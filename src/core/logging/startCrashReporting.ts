import { env } from '@framework/env/env';
import { startClient } from '@platform/vendors/crashReporting';
import { logError } from './console';
import { beforeBreadcrumb, beforeSend } from './filters';

/** Starts the crash-report service. Call it once, before any code that may fail. */
export function startCrashReporting(): void {
  startClient({ dsn: env.sentryDSN, beforeBreadcrumb, beforeSend }).catch(logError);
}
