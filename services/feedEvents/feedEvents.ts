import { type Service, sendNothing } from '@services/core/service';

/** Counts what is seen and pressed in the feed. Tests read what it was told from the log of requests. */
export const feedEvents: Service = {
  name: 'feedEvents',
  hosts: ['feed-events'],
  async handle(request, response) {
    const isEvent = request.method === 'POST' && request.url.pathname === '/api/event';
    sendNothing(response, isEvent ? 202 : 404);
  },
};
