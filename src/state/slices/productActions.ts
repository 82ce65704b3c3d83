import { actionTypeGenerator } from '@/core/store/actionTypes';

export const productActions = { getCountries: actionTypeGenerator('PRODUCT').async('GET_COUNTRIES') };
