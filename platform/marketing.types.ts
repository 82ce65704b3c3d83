export type MarketingProfile = {
  externalId: string;
  email?: string;
  firstName?: string;
  lastName?: string;
};

/** Something that the shopper did, by the name that the marketing team knows it under. */
export type MarketingEvent = {
  name: string;
  value?: number;
  properties?: Record<string, NonNullable<unknown>>;
};
