export type Breadcrumb = {
  message?: string;
  category?: string;
  type?: string;
  data?: Record<string, unknown>;
};

/** The data that a report contains besides the error. */
export type ReportDetails = {
  tags: Record<string, string>;
  contexts: Record<string, Record<string, unknown>>;
  extra: Record<string, unknown>;
  user?: { id: string };
};

/** A report before it is sent. */
export type CrashEvent = {
  message?: string;
  exception?: { values?: { type?: string; value?: string }[] };
  extra?: Record<string, unknown>;
};

/** The thrown value from which the event's error was made. */
export type EventHint = { originalException?: unknown };

/** Functions that change breadcrumbs and reports before they leave the device, or drop them by returning null. */
export type CrashFilters = {
  beforeBreadcrumb: <B extends Breadcrumb>(breadcrumb: B) => B | null;
  beforeSend: <E extends CrashEvent>(event: E, hint: EventHint) => E | null;
};

export type CrashReportingOptions = CrashFilters & {
  /** The URL of the crash-report service; without one nothing is sent. */
  dsn: string;
};
