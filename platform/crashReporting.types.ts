export type Breadcrumb = {
  message?: string;
  category?: string;
  type?: string;
  data?: Record<string, unknown>;
};

/** What a report says beside the error itself. */
export type ReportDetails = {
  tags: Record<string, string>;
  contexts: Record<string, Record<string, unknown>>;
  extra: Record<string, unknown>;
  user?: { id: string };
};

/** A report on its way out. */
export type CrashEvent = {
  message?: string;
  exception?: { values?: { type?: string; value?: string }[] };
  extra?: Record<string, unknown>;
};

/** What was thrown: the event is about an error made of it. */
export type EventHint = { originalException?: unknown };

/** Both see everything before it leaves the device, and drop it by giving null. */
export type CrashFilters = {
  beforeBreadcrumb: <B extends Breadcrumb>(breadcrumb: B) => B | null;
  beforeSend: <E extends CrashEvent>(event: E, hint: EventHint) => E | null;
};

export type ClientOptions = CrashFilters & {
  /** The address of the crash-report service; without one nothing is sent. */
  dsn: string;
};
