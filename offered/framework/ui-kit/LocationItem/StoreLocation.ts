export enum DistanceUnit {
  Mile = 'mile',
  Kilometer = 'kilometer',
}

export type Distance = { value: number; unit: DistanceUnit };

export type StoreAddress = { address1: string; city: string };

/** The opening hours of one day. The times are formatted for display: "9:30 AM", or "9 AM" for a full hour. */
export type OpeningHours = {
  /** 0 is Sunday. */
  dayOfWeek: number;
  open: string;
  close: string;
};

export type StoreLocation = {
  locationName: string;
  address: StoreAddress;
  /** The distance from the shopper to the store. */
  distance?: Distance;
  hours: readonly OpeningHours[];
  phone?: string;
};
