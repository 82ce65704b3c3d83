import { type Service, sendStatus } from '@services/core/service';
import { contentRoutes } from './contentRoutes';
import { shopperRoutes } from './shopperRoutes';

const routes = [...contentRoutes, ...shopperRoutes];

/** Fakes the engagement service: the posts of the feed, and the profiles of the shoppers who read them. */
export const engagement: Service = {
  name: 'engagement',
  hosts: ['engagement'],
  async handle(request, response) {
    for (const { method, path, respond } of routes) {
      const match = method === request.method && path.exec(request.url.pathname);
      if (match) return respond(request, response, match.slice(1).map(decodeURIComponent));
    }
    sendStatus(response, 404);
  },
};
