import { Injector } from '@offered/framework/app-builder/Injector';
import { type AxiosInstance, type AxiosResponse, isAxiosError } from 'axios';
import { APP_INTERCEPTOR, type Next, type OutgoingRequest } from './appInterceptors';

/** Resumes the interceptors of a request, which wait for its response. */
type PendingRequest = {
  /** Passes the response to the interceptors, and returns their result. */
  succeed: (response: AxiosResponse) => Promise<AxiosResponse>;
  fail: (error: unknown) => void;
};

/** Passes every request of an HTTP client through the app's interceptors, and its response back through them. */
export class AppInterceptorManager {
  /** The waiting interceptors by the request that was sent. A response refers to its request. */
  readonly requests = new WeakMap<object, PendingRequest>();

  constructor(client: AxiosInstance) {
    client.interceptors.request.use(this.requestInterceptor);
    client.interceptors.response.use(this.responseInterceptor, this.notifyInterceptors);
  }

  requestInterceptor = (request: OutgoingRequest): Promise<OutgoingRequest> =>
    new Promise((send, rejectRequest) => {
      const sendRequest: Next = (changed) =>
        new Promise((resolve, reject) => {
          // Without a prototype, the HTTP client sends this very object instead of a copy.
          const outgoing = { __proto__: null, ...changed };
          const succeed = (response: AxiosResponse) => {
            resolve(response);
            return outcome;
          };
          this.requests.set(outgoing, { succeed, fail: reject });
          send(outgoing);
        });
      const runInterceptors = Injector.getMany(APP_INTERCEPTOR).reduceRight<Next>(
        (next, interceptor) => async (intercepted) => interceptor(intercepted, next),
        sendRequest,
      );
      const outcome = runInterceptors(request);
      // Once the request has been sent, this has no effect.
      outcome.then(() => rejectRequest(new Error('An app interceptor did not call "next".')), rejectRequest);
    });

  responseInterceptor = (response: AxiosResponse): AxiosResponse | Promise<AxiosResponse> =>
    this.requests.get(response.config)?.succeed(response) ?? response;

  /** Notifies the interceptors of a failure. The caller receives the original error, regardless of the interceptors. */
  private notifyInterceptors = (error: unknown): never => {
    if (isAxiosError(error) && error.config) this.requests.get(error.config)?.fail(error);
    throw error;
  };
}
