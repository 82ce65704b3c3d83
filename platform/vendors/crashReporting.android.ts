import * as Sentry from '@sentry/react-native';
import type { Breadcrumb, CrashReportingOptions, ReportDetails } from './crashReporting.types';

const navigation = Sentry.reactNavigationIntegration({ enableTimeToInitialDisplay: true });

export async function initCrashReporting({ dsn, ...filters }: CrashReportingOptions): Promise<void> {
  Sentry.init({ dsn, enabled: dsn !== '', integrations: [navigation], ...filters });
}

export const addBreadcrumb = (breadcrumb: Breadcrumb): void => Sentry.addBreadcrumb(breadcrumb);

export const captureError = (error: Error, details: ReportDetails, originalException: unknown): void =>
  void Sentry.captureException(error, { captureContext: details, originalException });

/** Adds the screens that the shopper has visited to reports. */
export const registerNavigation = (container: unknown): void =>
  navigation.registerNavigationContainer(container);
