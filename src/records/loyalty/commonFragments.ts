import { createDocument } from './createDocument';

export const addressFragment = `fragment VoskAddress on Address {
  city
  countryCode
  latitude
  lineOne
  lineTwo
  longitude
  phone
  stateCode
  zip
}`;

export const addressReducedFragment = `fragment AddressReduced on Address {
  city
  lineOne
  stateCode
  zip
}`;

export const imageFragment = `fragment VoskImage on Image {
  src
}`;

export const moneyFragment = `fragment Money on Money {
  amount
  currencyCode
}`;

export const pageInfoFragment = `fragment PageInfo on PageInfo {
  endCursor
  hasNextPage
}`;

export const hourOfOperationFragment = `fragment HourOfOperation on HourOfOperation {
  day
  openedAt
  closedAt
}`;

export const storeFragment = createDocument(
  `fragment Store on Store {
  id
  address { ...VoskAddress }
  hoursOfOperation { ...HourOfOperation }
  imageUrl
  name
  type
  winningRadius
}`,
  addressFragment,
  hourOfOperationFragment,
);

export const storeReducedFragment = createDocument(
  `fragment StoreReduced on Store {
  id
  address { ...AddressReduced }
  name
  type
  winningRadius
}`,
  addressReducedFragment,
);
