import { DownloadManager } from '@framework/engagement/extensions/DownloadManager';
import { path } from '@framework/engagement/service/http';
import type { AxiosInstance } from 'axios';
import { type PublishedScreenComponent, readComponents } from './PublishedScreenComponent';

/** Downloads the pages that the retailer's staff publish. Each page is downloaded once for as long as the app runs. */
export class AppBuilderService {
  readonly #downloads: DownloadManager;
  readonly #appId: number | string;

  constructor(network: AxiosInstance, appId: number | string) {
    this.#downloads = new DownloadManager(network);
    this.#appId = appId;
  }

  async loadScreen(screenId: number | string): Promise<readonly PublishedScreenComponent[]> {
    const address = path`/properties/${this.#appId}/published-screens/${screenId}/components`;
    return readComponents(await this.#downloads.queueDownload(address));
  }
}
