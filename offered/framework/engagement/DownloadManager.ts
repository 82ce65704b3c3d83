import { createHttpClient } from '@framework/http/createHttpClient';
import type { AxiosInstance } from 'axios';

type Options = {
  /** Downloads from an absolute URL, without the client's base URL and headers. */
  isolatedNetwork?: boolean;
};

/** The completed and pending downloads by requested URL, shared by all managers. */
const downloads = new Map<string, unknown>();

/** Downloads each URL once per app run. After a failure, the next call tries again. */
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
