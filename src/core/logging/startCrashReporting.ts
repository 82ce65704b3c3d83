import { env } from '@framework/env/env';
import { initCrashReporting } from '@platform/vendors/crashReporting';
import { logError } from './console';
import { beforeBreadcrumb, beforeSend } from './filters';

/** Starts the crash-report service. Call it once, before any code that may fail. */
export function startCrashReporting(): void {
  initCrashReporting({ dsn: env.sentryDSN, beforeBreadcrumb, beforeSend }).catch(logError);
}
