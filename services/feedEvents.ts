import { type Service, sendStatus } from '@services/core/service';

/** Fakes the service that counts views and presses in the feed. Tests read the events from the log of requests. */
export const feedEvents: Service = {
  name: 'feedEvents',
  hosts: ['feed-events'],
  async handle(request, response) {
    const isEvent = request.method === 'POST' && request.url.pathname === '/api/event';
    sendStatus(response, isEvent ? 202 : 404);
  },
};
