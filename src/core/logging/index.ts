/** Crash reports: the functions that make them, and the filters through which they leave. */
export { injectStoreToLogging, logSentryBreadcrumb, logSentryError, testSentryError } from './crashReports';
export { beforeBreadcrumb, beforeSend, injectStoreToSentry } from './filters';
