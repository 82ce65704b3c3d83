import { createHttpClient } from '@framework/http/createHttpClient';
import { Injector } from '@offered/framework/app-builder/Injector';
import axios, {
  type AxiosInstance,
  type AxiosRequestConfig,
  type AxiosResponse,
  type CreateAxiosDefaults,
} from 'axios';
import { AppInterceptorManager } from './AppInterceptorManager';
import { APP_INTERCEPTOR, type AppInterceptor, type OutgoingRequest } from './appInterceptors';
import { HttpContext } from './HttpContext';

/** The client's own interceptors. Each returns its argument or a replacement, or throws. */
type Interceptors = {
  /** Must mutate the given request. If it returned a copy, the app's interceptors would not receive the response. */
  requestIntercept?: (request: OutgoingRequest) => OutgoingRequest | Promise<OutgoingRequest>;
  requestError?: (error: unknown) => OutgoingRequest | Promise<OutgoingRequest>;
  responseIntercept?: (response: AxiosResponse) => AxiosResponse | Promise<AxiosResponse>;
  /** Also receives responses with an error status. */
  responseError?: (error: unknown) => AxiosResponse | Promise<AxiosResponse>;
};

type NetworkConfiguration = CreateAxiosDefaults & Interceptors & { context?: HttpContext };

type RequestConfiguration = AxiosRequestConfig & { context?: HttpContext };

type PendingResponse = Promise<AxiosResponse<unknown>>;

/** An HTTP client whose requests pass through the app's interceptors. */
export class TKNetwork {
  readonly instance: AxiosInstance;
  readonly appInterceptorManager: AppInterceptorManager;
  readonly defaultContext: HttpContext;
  interceptor?: number;

  static addAppInterceptor(interceptor: AppInterceptor): void {
    Injector.provide({ provide: APP_INTERCEPTOR, useValue: interceptor, many: true });
  }

  /** Returns the request's absolute URL, including its query. */
  static getUriFromConfig(request: RequestConfiguration): string {
    return axios.getUri(request);
  }

  constructor(configuration: NetworkConfiguration = {}) {
    const { requestError, requestIntercept, responseError, responseIntercept, ...defaults } = configuration;
    this.instance = createHttpClient(defaults);
    this.setInterceptor(configuration);
    this.appInterceptorManager = new AppInterceptorManager(this.instance);
    this.defaultContext = configuration.context ?? new HttpContext();
  }

  /** New response interceptors replace the previous ones. New request interceptors are added. */
  setInterceptor(interceptors: Interceptors = {}): void {
    const { requestError, requestIntercept, responseError, responseIntercept } = interceptors;
    const { request, response } = this.instance.interceptors;
    this.removeInterceptor();
    if (responseIntercept || responseError) this.interceptor = response.use(responseIntercept, responseError);
    if (requestIntercept || requestError) request.use(requestIntercept, requestError);
  }

  removeInterceptor(): void {
    if (this.interceptor === undefined) return;
    this.instance.interceptors.response.eject(this.interceptor);
    this.interceptor = undefined;
  }

  request(request: RequestConfiguration): PendingResponse {
    return this.instance.request(this.addContext(request));
  }

  get(url: string, options?: RequestConfiguration): PendingResponse {
    return this.instance.get(url, this.addContext(options));
  }

  delete(url: string, options?: RequestConfiguration): PendingResponse {
    return this.instance.delete(url, this.addContext(options));
  }

  head(url: string, options?: RequestConfiguration): PendingResponse {
    return this.instance.head(url, this.addContext(options));
  }

  post(url: string, data?: unknown, options?: RequestConfiguration): PendingResponse {
    return this.instance.post(url, data, this.addContext(options));
  }

  put(url: string, data?: unknown, options?: RequestConfiguration): PendingResponse {
    return this.instance.put(url, data, this.addContext(options));
  }

  patch(url: string, data?: unknown, options?: RequestConfiguration): PendingResponse {
    return this.instance.patch(url, data, this.addContext(options));
  }

  private addContext(options: RequestConfiguration = {}): RequestConfiguration {
    const { context } = options;
    return { ...options, context: context ? this.defaultContext.merge(context) : this.defaultContext };
  }
}
