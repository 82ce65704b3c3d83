import { DownloadManager } from '@framework/engagement/extensions/DownloadManager';
import { createServiceClient, path } from '@framework/engagement/service/http';
import { env } from '@framework/env/env';
import type { AxiosInstance } from 'axios';
import type { AppValues } from './AppValues';
import { formatApiComponentsAsLayoutBuilderObject } from './formatComponents';
import { getDataSources } from './getDataSources';
import type { LayoutBuilderObject } from './LayoutBuilderObject';
import { makeRegisterUnknownComponent, prepareComponents } from './makeRegisterUnknownComponent';
import { type PublishedScreenComponent, readComponents } from './PublishedScreenComponent';
import { layoutBuilderObjectRenderer } from './simpleLayoutBuilderObject';

/** Downloads the pages that the retailer's staff publish. Each page is downloaded once for as long as the app runs. */
class AppBuilderService {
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

/**
 * The addresses from which pages are loaded: as they are published, as they are tried out, and from the machine on
 * which they are built.
 */
const getAddresses = () => ({
  prod: env.appBuilder.baseURL,
  uat: env.appBuilder.testBaseURL,
  local: 'http://localhost:8888/v1',
});

export type PageRequest = {
  /** The property in the app-builder to which the page belongs. */
  appId: number | string;
  screenId: number | string;
  createEnvironment?: keyof ReturnType<typeof getAddresses>;
};

/** A single load of a published page. */
export class DynamicContent {
  readonly #screenId: PageRequest['screenId'];
  readonly #appBuilder: AppBuilderService;

  constructor({ appId, createEnvironment = 'prod', screenId }: PageRequest) {
    const baseURL = getAddresses()[createEnvironment];
    const network = createServiceClient({ baseURL });
    this.#screenId = screenId;
    this.#appBuilder = new AppBuilderService(network, appId);
  }

  /** Gives the tree of the page, once all components that it names are registered. */
  async loadApp(app: Omit<AppValues, 'dataSources'>): Promise<LayoutBuilderObject> {
    const dataSources = await getDataSources();
    const [parts] = await Promise.all([this.#appBuilder.loadScreen(this.#screenId), prepareComponents()]);
    const layout = layoutBuilderObjectRenderer(
      formatApiComponentsAsLayoutBuilderObject(parts, { ...app, dataSources }),
    );
    makeRegisterUnknownComponent(layout);
    return layout;
  }
}
