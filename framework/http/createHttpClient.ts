import axios, { type AxiosInstance, type CreateAxiosDefaults } from 'axios';

/** Longer than a store that is asked too much makes its customers wait. After it, a change may have been made or not. */
const ANSWER_TIMEOUT_MS = 30_000;

/** Makes every HTTP client of the app. Each request ends: a service that never answers is a failure like any other. */
export const createHttpClient = (settings?: CreateAxiosDefaults): AxiosInstance =>
  axios.create({ timeout: ANSWER_TIMEOUT_MS, ...settings });
