import type { AxiosInstance } from 'axios';
import { createServiceClient } from '../service/http';

/** The bodies that were downloaded or are on their way, by address. A failed download is not tried again. */
const downloads = new Map<string, unknown>();

const isolatedClient = createServiceClient({});

/** Downloads each address once, however often it is asked for. */
export class DownloadManager {
  readonly #client: AxiosInstance;

  constructor(client: AxiosInstance) {
    this.#client = client;
  }

  /**
   * Gives the body from an address. `isolatedNetwork` is for absolute addresses of other parties: the client's own
   * settings do not apply to them.
   */
  async queueDownload(address: string, { isolatedNetwork = false } = {}): Promise<unknown> {
    if (downloads.has(address)) return downloads.get(address);
    const download = (isolatedNetwork ? isolatedClient : this.#client).get(address).then(({ data }) => {
      downloads.set(address, data);
      return data;
    });
    downloads.set(address, download);
    return download;
  }

  dumpDownloads = (): ReadonlyMap<string, unknown> => downloads;
}
