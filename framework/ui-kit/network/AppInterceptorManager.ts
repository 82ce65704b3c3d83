import { Injector } from '@framework/app-builder/Injector';
import { type AxiosInstance, type AxiosResponse, isAxiosError } from 'axios';
import { APP_INTERCEPTOR, type Next, type OutgoingRequest } from './appInterceptors';

/** Ends the wait of a request's interceptors. */
type Waiting = {
  /** Gives what they make of the response. */
  succeed: (response: AxiosResponse) => Promise<AxiosResponse>;
  fail: (error: unknown) => void;
};

/** Leads every request of an HTTP client through the app's interceptors, and its response back through them. */
export class AppInterceptorManager {
  /** By the request that went out, which its response names. */
  readonly requests = new WeakMap<object, Waiting>();

  constructor(client: AxiosInstance) {
    client.interceptors.request.use(this.requestInterceptor);
    client.interceptors.response.use(this.responseInterceptor, this.tellFailure);
  }

  requestInterceptor = (request: OutgoingRequest): Promise<OutgoingRequest> =>
    new Promise((send, refuse) => {
      const release: Next = (changed) =>
        new Promise((resolve, reject) => {
          // The client would send a copy of any other kind of record, and its response name that.
          const outgoing = { __proto__: null, ...changed };
          const succeed = (response: AxiosResponse) => {
            resolve(response);
            return outcome;
          };
          this.requests.set(outgoing, { succeed, fail: reject });
          send(outgoing);
        });
      const first = Injector.getMany(APP_INTERCEPTOR).reduceRight<Next>(
        (next, interceptor) => async (given) => interceptor(given, next),
        release,
      );
      const outcome = first(request);
      // Neither changes anything once the request is on its way.
      outcome.then(() => refuse(new Error('An app interceptor did not call "next".')), refuse);
    });

  responseInterceptor = (response: AxiosResponse): AxiosResponse | Promise<AxiosResponse> =>
    this.requests.get(response.config)?.succeed(response) ?? response;

  /** Interceptors learn of a failure, but the caller gets it as it is. */
  private tellFailure = (error: unknown): never => {
    if (isAxiosError(error) && error.config) this.requests.get(error.config)?.fail(error);
    throw error;
  };
}
