import { InjectionToken } from '@offered/framework/app-builder/Injector';
import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios';
import type { HttpContext } from './HttpContext';

export type OutgoingRequest = InternalAxiosRequestConfig & { context?: HttpContext };

/** Sends the request and returns its response. */
export type Next = (request: OutgoingRequest) => Promise<AxiosResponse>;

/**
 * A function between every HTTP client and the network. It must call `next` once, with the request or a replacement,
 * and return the response or a replacement.
 */
export type AppInterceptor = (request: OutgoingRequest, next: Next) => Promise<AxiosResponse>;

/** The interceptor that was provided first sees a request first, and its response last. */
export const APP_INTERCEPTOR = new InjectionToken<AppInterceptor>('APP_INTERCEPTOR');
