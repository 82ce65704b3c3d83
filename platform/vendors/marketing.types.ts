export type MarketingProfile = {
  externalId: string;
  email?: string;
  firstName?: string;
  lastName?: string;
};

/** An action of the shopper, under the marketing team's name for it. */
export type MarketingEvent = {
  name: string;
  value?: number;
  properties?: Record<string, NonNullable<unknown>>;
};
