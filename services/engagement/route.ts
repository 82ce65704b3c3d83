import type { Service, ServiceRequest } from '@services/core/service';

/** One thing that the service can be asked, with what the groups of its path hold. */
export type Route = {
  method: string;
  path: RegExp;
  answer(request: ServiceRequest, response: Parameters<Service['handle']>[1], parts: string[]): void;
};
