/** What the analytics domain calls. A source offers what it can report. */
export type AnalyticsImplementation = {
  click?(clickData: unknown): unknown;
  screenview?(data: object): unknown;
  genericEvent?(data: object): unknown;
};
