import { actionTypeGenerator } from './actionTypes';
import type { APIResult } from './apiResult';
import { emptyAPIResult } from './apiResult';
import { asyncReducer, mapReducersArray } from './asyncReducers';

const productActions = { getCountries: actionTypeGenerator('PRODUCT').async('GET_COUNTRIES') };

/** The countries that the shop sells to, for an app whose global store has them. */
type ProductState = { countries: APIResult };

export const product = mapReducersArray<ProductState>(
  [asyncReducer(productActions.getCountries, 'countries')],
  { countries: emptyAPIResult() },
);
