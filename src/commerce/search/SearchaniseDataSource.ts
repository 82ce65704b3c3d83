import type { AxiosInstance } from 'axios';
import { createNetworkClient } from '@/core/network/createNetworkClient';
import { isSearchAnswer, isSuggestionsAnswer, type SearchAnswer, type SuggestionsAnswer } from './answers';
import { type Parameters, serializeParameters } from './serializeParameters';

export type SearchaniseConfig = { baseURL: string; apiKey: string; params?: Parameters };

/** The client of the hosted product search. */
export class SearchaniseDataSource {
  private readonly client: AxiosInstance;

  constructor({ apiKey, params, ...settings }: SearchaniseConfig) {
    this.client = createNetworkClient({
      ...settings,
      params: { ...params, apiKey, output: 'json' },
      paramsSerializer: { serialize: serializeParameters },
    });
  }

  async search(params: Parameters): Promise<SearchAnswer> {
    const { data } = await this.client.get<unknown>('/search', { params });
    if (isSearchAnswer(data)) return data;
    throw new Error('The search service gave no search result.');
  }

  async getResults(params: Parameters): Promise<SuggestionsAnswer> {
    const { data } = await this.client.get<unknown>('/getresults', { params });
    if (isSuggestionsAnswer(data)) return data;
    throw new Error('The search service gave no suggestions.');
  }
}
