import { createHttpClient } from '@framework/http/createHttpClient';
import type { AxiosInstance } from 'axios';

type Options = {
  /** Downloads from a complete address, without the client's own address and headers. */
  isolatedNetwork?: boolean;
};

/** The bodies that were downloaded or are on their way, by the address that was asked for. All managers share them. */
const downloads = new Map<string, unknown>();

/** Downloads each address once for as long as the app runs. After a failure, the next call tries again. */
export class DownloadManager {
  readonly #client: AxiosInstance;

  constructor(client: AxiosInstance) {
    this.#client = client;
  }

  async queueDownload(address: string, { isolatedNetwork }: Options = {}): Promise<unknown> {
    const client = isolatedNetwork ? createHttpClient() : this.#client;
    if (!downloads.has(address)) downloads.set(address, this.#download(client, address));
    return downloads.get(address);
  }

  async #download(client: AxiosInstance, address: string): Promise<unknown> {
    try {
      const { data } = await client.get<unknown>(address);
      downloads.set(address, data);
      return data;
    } catch (error) {
      downloads.delete(address);
      throw error;
    }
  }

  dumpDownloads = (): ReadonlyMap<string, unknown> => downloads;
}
