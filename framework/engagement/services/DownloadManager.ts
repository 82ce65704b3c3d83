import type { AxiosInstance } from 'axios';
import { createServiceClient } from '../service/http';

/** Every body that was downloaded, or is on its way, by its address. What failed once stays failed. */
const downloads = new Map<string, unknown>();

const isolatedClient = createServiceClient({});

/** Downloads each address once, whoever asks for it. */
export class DownloadManager {
  readonly #client: AxiosInstance;

  constructor(client: AxiosInstance) {
    this.#client = client;
  }

  /** The body from an address; an absolute one of another party is `isolatedNetwork`'s. */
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
