import { encodeForm } from '@framework/text/encodeForm';
import type { AxiosInstance } from 'axios';
import { createNetworkClient } from '@/core/network/createNetworkClient';
import {
  isSearchResponse,
  isSuggestionsResponse,
  type SearchResponse,
  type SuggestionsResponse,
} from './responses';

export type SearchaniseConfig = {
  baseURL: string;
  apiKey: string;
  params?: Readonly<Record<string, unknown>>;
};

/** The client of the hosted product search. */
export class SearchaniseDataSource {
  private readonly client: AxiosInstance;

  constructor({ apiKey, params, ...settings }: SearchaniseConfig) {
    this.client = createNetworkClient({
      ...settings,
      params: { ...params, apiKey, output: 'json' },
      paramsSerializer: { serialize: (parameters) => encodeForm(parameters) },
    });
  }

  async search(params: Readonly<Record<string, unknown>>): Promise<SearchResponse> {
    const { data } = await this.client.get<unknown>('/search', { params });
    if (isSearchResponse(data)) return data;
    throw new Error('The search service gave no search result.');
  }

  /** Requests suggestions; `search` requests the results. */
  async getResults(params: Readonly<Record<string, unknown>>): Promise<SuggestionsResponse> {
    const { data } = await this.client.get<unknown>('/getresults', { params });
    if (isSuggestionsResponse(data)) return data;
    throw new Error('The search service gave no suggestions.');
  }
}
