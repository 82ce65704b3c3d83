import { createHttpClient } from '@framework/http/createHttpClient';
import type { AxiosInstance } from 'axios';

type Options = {
  /** Downloads from a complete address, without the client's own address and headers. */
  isolatedNetwork?: boolean;
};

/** The bodies that were downloaded or are on their way, by the URL that was asked for. All managers share them. */
const downloads = new Map<string, unknown>();

/** Downloads each URL once for as long as the app runs. After a failure, the next call tries again. */
export class DownloadManager {
  readonly #client: AxiosInstance;

  constructor(client: AxiosInstance) {
    this.#client = client;
  }

  async queueDownload(url: string, { isolatedNetwork }: Options = {}): Promise<unknown> {
    const client = isolatedNetwork ? createHttpClient() : this.#client;
    if (!downloads.has(url)) downloads.set(url, this.#download(client, url));
    return downloads.get(url);
  }

  async #download(client: AxiosInstance, url: string): Promise<unknown> {
    try {
      const { data } = await client.get<unknown>(url);
      downloads.set(url, data);
      return data;
    } catch (error) {
      downloads.delete(url);
      throw error;
    }
  }

  dumpDownloads = (): ReadonlyMap<string, unknown> => downloads;
}
