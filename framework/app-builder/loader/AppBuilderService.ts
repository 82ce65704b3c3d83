import { path } from '@framework/engagement/service/http';
import { DownloadManager } from '@framework/engagement/services/DownloadManager';
import type { AxiosInstance } from 'axios';
import type { AppValues } from './AppValues';
import { formatApiComponentsAsLayoutBuilderObject } from './formatComponents';
import { type DataSources, getDataSources } from './getDataSources';
import type { LayoutBuilderObject } from './LayoutBuilderObject';
import { readComponents } from './PublishedScreenComponent';

/** Where the retailer's staff publish their pages. Each is downloaded once for as long as the app runs. */
export class AppBuilderService {
  readonly #downloads: DownloadManager;
  readonly #appId: number | string;

  constructor(network: AxiosInstance, appId: number | string) {
    this.#downloads = new DownloadManager(network);
    this.#appId = appId;
  }

  loadDataSources(): Promise<DataSources> {
    return getDataSources();
  }

  async loadScreen(screenId: number | string, app: AppValues): Promise<LayoutBuilderObject> {
    const address = path`/properties/${this.#appId}/published-screens/${screenId}/components`;
    const components = readComponents(await this.#downloads.queueDownload(address));
    return formatApiComponentsAsLayoutBuilderObject(components, app);
  }
}
