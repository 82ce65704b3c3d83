export enum DistanceUnit {
  Mile = 'mile',
  Kilometer = 'kilometer',
}

export type Distance = { value: number; unit: DistanceUnit };

export type StoreAddress = { address1: string; city: string };

/** Times as they are shown: "9:30 AM", or the hour alone, "9 AM". */
export type OpeningHours = {
  /** 0 is Sunday. */
  dayOfWeek: number;
  open: string;
  close: string;
};

export type StoreLocation = {
  locationName: string;
  address: StoreAddress;
  /** From the shopper to the store. */
  distance?: Distance;
  hours: readonly OpeningHours[];
  phone?: string;
};
