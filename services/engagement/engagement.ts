import { type Service, sendNothing } from '@services/core/service';
import { contentRoutes } from './contentRoutes';
import { shopperRoutes } from './shopperRoutes';

const routes = [...contentRoutes, ...shopperRoutes];

/** The engagement service: its editors' magazine, whom it is for, and what shoppers do with it. */
export const engagement: Service = {
  name: 'engagement',
  hosts: ['engagement'],
  async handle(request, response) {
    for (const { method, path, answer } of routes) {
      const match = method === request.method && path.exec(request.url.pathname);
      if (match) return answer(request, response, match.slice(1).map(decodeURIComponent));
    }
    sendNothing(response, 404);
  },
};
