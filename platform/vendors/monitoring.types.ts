export type MonitoringSettings = {
  applicationId: string;
  clientToken: string;
  env: string;
  /** The hosts of the retailer's own services, to which requests can be traced. */
  firstPartyHosts: string[];
  /** Removes secrets from a text. */
  redactText: (text: string) => string;
};

export type MonitoredUser = { id: string; name: string; email?: string };

export type MonitoredView = { key: string; name: string; attributes: object; startedAt: number };
