/*
 * Wraps an axios client so that requests sent through its methods carry an HttpContext and pass
 * two layers of steps, the client's own and the app's. The constructor builds the client,
 * registers its own steps and then lets AppInterceptorManager register on the same client. The
 * methods named after HTTP verbs only add the context and delegate. The own steps can be set again
 * later, while the app's are looked up anew for each request.
 */
import { Injector } from '@framework/app-builder/Injector';
import { createHttpClient } from '@framework/http/createHttpClient';
import axios, {
  type AxiosInstance,
  type AxiosRequestConfig,
  type AxiosResponse,
  type CreateAxiosDefaults,
} from 'axios';
import { AppInterceptorManager } from './AppInterceptorManager';
import { APP_INTERCEPTOR, type AppInterceptor, type OutgoingRequest } from './appInterceptors';
import { HttpContext } from './HttpContext';

/** The client's own steps. Each passes on what it gets, or something in its place, or fails. */
type Interceptors = {
  /** Changes the request itself: the app's interceptors would not learn what came of a copy. */
  requestIntercept?: (request: OutgoingRequest) => OutgoingRequest | Promise<OutgoingRequest>;
  /**
   * Gets the failure of a step that ran before it, such as an app interceptor that rejects without
   * calling `next`. A request returned from here is sent after all.
   */
  requestError?: (error: unknown) => OutgoingRequest | Promise<OutgoingRequest>;
  responseIntercept?: (response: AxiosResponse) => AxiosResponse | Promise<AxiosResponse>;
  /** Also gets what was answered with an error status. */
  responseError?: (error: unknown) => AxiosResponse | Promise<AxiosResponse>;
};

export type NetworkConfiguration = CreateAxiosDefaults & Interceptors & { context?: HttpContext };

export type RequestConfiguration = AxiosRequestConfig & { context?: HttpContext };

/**
 * The body stays unknown, so callers must narrow it before they read it.
 */
type Answer = Promise<AxiosResponse<unknown>>;

/** An HTTP client whose requests pass the interceptors of the app. */
export class TKNetwork {
  readonly instance: AxiosInstance;
  readonly appInterceptorManager: AppInterceptorManager;
  readonly defaultContext: HttpContext;
  interceptor?: number;

  /**
   * Also reaches clients that exist already, since the interceptors are fetched from the Injector
   * at each request.
   */
  static addAppInterceptor(interceptor: AppInterceptor): void {
    Injector.provide({ provide: APP_INTERCEPTOR, useValue: interceptor, many: true });
  }

  /** The whole address, with the query. */
  static getUriFromConfig(request: RequestConfiguration): string {
    // No instance takes part, so its base address is not added: `{ url: '/coats', params: { size:
    // 8 } }` gives `/coats?size=8`.
    return axios.getUri(request);
  }

  constructor(configuration: NetworkConfiguration = {}) {
    const { requestError, requestIntercept, responseError, responseIntercept, ...defaults } = configuration;
    this.instance = createHttpClient(defaults);
    this.setInterceptor(configuration);
    // Axios runs request steps from the last registered to the first, and response steps from the
    // first to the last. Registered after the client's own steps, the app's interceptors see a
    // request before `requestIntercept` and a response after `responseIntercept`, and so enclose
    // them. The other order would turn this inside out.
    this.appInterceptorManager = new AppInterceptorManager(this.instance);
    this.defaultContext = configuration.context ?? new HttpContext();
  }

  /** The response steps take the place of the earlier ones; the request steps join them. */
  setInterceptor(interceptors: Interceptors = {}): void {
    const { requestError, requestIntercept, responseError, responseIntercept } = interceptors;
    const { request, response } = this.instance.interceptors;
    this.removeInterceptor();
    // Both go in as one pair, so `responseError` does not get what `responseIntercept` itself
    // throws.
    if (responseIntercept || responseError) this.interceptor = response.use(responseIntercept, responseError);
    if (requestIntercept || requestError) request.use(requestIntercept, requestError);
  }

  removeInterceptor(): void {
    // Axios numbers steps from 0, so a test for a falsy value would leave the very first one in
    // place.
    if (this.interceptor === undefined) return;
    this.instance.interceptors.response.eject(this.interceptor);
    this.interceptor = undefined;
  }

  request(request: RequestConfiguration): Answer {
    return this.instance.request(this.addContext(request));
  }

  get(url: string, options?: RequestConfiguration): Answer {
    return this.instance.get(url, this.addContext(options));
  }

  delete(url: string, options?: RequestConfiguration): Answer {
    return this.instance.delete(url, this.addContext(options));
  }

  head(url: string, options?: RequestConfiguration): Answer {
    return this.instance.head(url, this.addContext(options));
  }

  post(url: string, data?: unknown, options?: RequestConfiguration): Answer {
    return this.instance.post(url, data, this.addContext(options));
  }

  put(url: string, data?: unknown, options?: RequestConfiguration): Answer {
    return this.instance.put(url, data, this.addContext(options));
  }

  patch(url: string, data?: unknown, options?: RequestConfiguration): Answer {
    return this.instance.patch(url, data, this.addContext(options));
  }

  private addContext(options: RequestConfiguration = {}): RequestConfiguration {
    const { context } = options;
    // The request's own values win: defaults A=1, B=2 with B=3 from the request give A=1, B=3.
    // Merging makes a new context, but without one from the request the shared default itself goes
    // along, and a value set on it stays for later requests.
    return { ...options, context: context ? this.defaultContext.merge(context) : this.defaultContext };
  }
}
