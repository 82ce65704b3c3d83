import type { Service, ServiceRequest } from '@services/core/service';

/** A request that the engagement service handles. `pathParameters` are the groups of its path. */
export type Route = {
  method: string;
  path: RegExp;
  respond(
    request: ServiceRequest,
    response: Parameters<Service['handle']>[1],
    pathParameters: string[],
  ): void;
};
