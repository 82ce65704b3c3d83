import { InjectionToken } from '@framework/app-builder/Injector';
import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios';
import type { HttpContext } from './HttpContext';

export type OutgoingRequest = InternalAxiosRequestConfig & { context?: HttpContext };

/** Sends the request on its way, and brings its response back. */
export type Next = (request: OutgoingRequest) => Promise<AxiosResponse>;

/**
 * Stands between every client and the network. It calls `next` once, with the request or another one, and gives the
 * response or another one.
 */
export type AppInterceptor = (request: OutgoingRequest, next: Next) => Promise<AxiosResponse>;

/** The first one provided is the outermost: it sees a request first and its response last. */
export const APP_INTERCEPTOR = new InjectionToken<AppInterceptor>('APP_INTERCEPTOR');
