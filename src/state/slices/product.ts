import { actionTypeGenerator } from '@/core/store/actionTypes';
import { type APIResult, emptyAPIResult } from '@/core/store/apiResult';
import { asyncReducer, mapReducersArray } from '@/core/store/reducers';

const productActions = { getCountries: actionTypeGenerator('PRODUCT').async('GET_COUNTRIES') };

/** Reserved for the countries that the shop sells to. Not used yet. */
type ProductState = { countries: APIResult };

export const product = mapReducersArray<ProductState>(
  [asyncReducer(productActions.getCountries, 'countries')],
  { countries: emptyAPIResult() },
);
