import axios, { type AxiosInstance, type CreateAxiosDefaults } from 'axios';

/** What carries every request of the storefront; its owner gives it headers, interceptors and time limits. */
export type HttpClient = AxiosInstance;

export const createHttpClient = (settings: CreateAxiosDefaults): HttpClient => axios.create(settings);

export const STOREFRONT_TOKEN_HEADER = 'X-Shopify-Storefront-Access-Token';
