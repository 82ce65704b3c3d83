import type { AxiosInstance } from 'axios';

/** The bodies that were downloaded or are on their way, by address. */
const downloads = new Map<string, unknown>();

/** Downloads each address once, whoever asks for it. */
export class DownloadManager {
  readonly #client: AxiosInstance;

  constructor(client: AxiosInstance) {
    this.#client = client;
  }

  async queueDownload(address: string): Promise<unknown> {
    if (downloads.has(address)) return downloads.get(address);
    const download = this.#client.get(address).then(
      ({ data }) => {
        downloads.set(address, data);
        return data;
      },
      (error) => {
        // The next one who asks tries again.
        downloads.delete(address);
        throw error;
      },
    );
    downloads.set(address, download);
    return download;
  }

  dumpDownloads = (): ReadonlyMap<string, unknown> => downloads;
}
