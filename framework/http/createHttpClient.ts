import { ANSWER_TIMEOUT_MS } from '@platform/network/answerTimeout';
import axios, { type AxiosInstance, type CreateAxiosDefaults } from 'axios';

/** Makes every HTTP client of the app. The time limit turns a service's silence into a failure. */
export const createHttpClient = (settings?: CreateAxiosDefaults): AxiosInstance =>
  axios.create({ timeout: ANSWER_TIMEOUT_MS, ...settings });
