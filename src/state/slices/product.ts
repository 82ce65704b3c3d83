import { type APIResult, emptyAPIResult } from '@/core/store/apiResult';
import { asyncReducer, mapReducersArray } from '@/core/store/reducers';
import { productActions } from './productActions';

type ProductState = { countries: APIResult };

export const product = mapReducersArray<ProductState>(
  [asyncReducer(productActions.getCountries, 'countries')],
  { countries: emptyAPIResult() },
);
