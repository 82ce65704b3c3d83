/** The operations of a source that the analytics domain calls. A source may lack any of them. */
export type AnalyticsImplementation = {
  click?(clickData: unknown): unknown;
  screenview?(data: object): unknown;
  genericEvent?(data: object): unknown;
};
