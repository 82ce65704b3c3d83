export type MonitoringSettings = {
  applicationId: string;
  clientToken: string;
  env: string;
  /** The hosts whose requests can be followed into the retailer's own services. */
  firstPartyHosts: string[];
  /** Takes out of a text what signs somebody in. */
  stripText: (text: string) => string;
};

export type MonitoredUser = { id: string; name: string; email?: string };

export type MonitoredView = { key: string; name: string; attributes: object; startedAt: number };
