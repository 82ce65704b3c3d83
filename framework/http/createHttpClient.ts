import axios, { type AxiosInstance, type CreateAxiosDefaults } from 'axios';

/** Longer than a busy store takes to answer. After this time it is unknown whether a change was made. */
const ANSWER_TIMEOUT_MS = 30_000;

/** Makes every HTTP client of the app. The time limit turns a service's silence into a failure. */
export const createHttpClient = (settings?: CreateAxiosDefaults): AxiosInstance =>
  axios.create({ timeout: ANSWER_TIMEOUT_MS, ...settings });
