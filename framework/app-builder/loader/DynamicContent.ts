import { createServiceClient } from '@framework/engagement/service/http';
import { env } from '@framework/env/env';
import { AppBuilderService } from './AppBuilderService';
import type { AppValues } from './AppValues';
import type { LayoutBuilderObject } from './LayoutBuilderObject';
import { makeRegisterUnknownComponent, prepareComponents } from './makeRegisterUnknownComponent';
import { layoutBuilderObjectRenderer } from './simpleLayoutBuilderObject';

/** Where pages come from: as published, as they are tried out, or from the machine that they are built on. */
const getAddresses = () => ({
  prod: env.appBuilder.baseURL,
  uat: env.appBuilder.testBaseURL,
  local: 'http://localhost:8888/v1',
});

export type PageRequest = {
  /** Of whom the page is. */
  appId: number | string;
  screenId: number | string;
  createEnvironment?: keyof ReturnType<typeof getAddresses>;
  app: Omit<AppValues, 'dataSources'>;
};

/** One load of a page. */
export class DynamicContent {
  readonly #request: PageRequest;
  readonly #appBuilder: AppBuilderService;

  constructor(request: PageRequest) {
    const { appId, createEnvironment = 'prod' } = request;
    const network = createServiceClient({ baseURL: getAddresses()[createEnvironment] });
    this.#request = request;
    this.#appBuilder = new AppBuilderService(network, appId);
  }

  /** The page's tree, once the layout builder knows all that it names. */
  async loadApp(): Promise<LayoutBuilderObject> {
    const { app, screenId } = this.#request;
    const dataSources = await this.#appBuilder.loadDataSources();
    const [screen] = await Promise.all([
      this.#appBuilder.loadScreen(screenId, { ...app, dataSources }),
      prepareComponents(),
    ]);
    const layout = layoutBuilderObjectRenderer(screen);
    makeRegisterUnknownComponent(layout);
    return layout;
  }
}
