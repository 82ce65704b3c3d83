import { type Service, type ServiceRequest, sendJson, sendNothing, sendText } from '@services/core/service';
import { fonts } from './fonts';
import { feed } from './posts';
import { globalSettings } from './settings.data';

type Response = Parameters<Service['handle']>[1];
type Route = {
  method: string;
  path: RegExp;
  answer(request: ServiceRequest, response: Response, parts: string[]): void | Promise<void>;
};

const routes: readonly Route[] = [
  {
    method: 'GET',
    path: /^\/tarvik\/v1\/properties\/[^/]+\/fonts$/,
    answer: ({ url }, response) =>
      sendJson(
        response,
        fonts.map(({ name, format }) => ({
          name,
          format,
          link: `${url.origin}/tarvik/v1/fonts/${encodeURIComponent(name)}`,
          stylesheet: `@font-face { font-family: "${name}"; }`,
        })),
      ),
  },
  {
    method: 'GET',
    path: /^\/tarvik\/v1\/fonts\/([^/]+)$/,
    answer(_request, response, [name]) {
      const font = fonts.find((candidate) => candidate.name === name);
      return font ? sendText(response, font.data) : sendNothing(response, 404);
    },
  },
  {
    method: 'GET',
    path: /\/App\/[^/]+\/getGlobalAppSettings$/,
    answer: (_request, response) => sendJson(response, globalSettings),
  },
  {
    method: 'GET',
    path: /\/App\/[^/]+\/getAppSettings$/,
    answer: (_request, response) =>
      sendJson(response, { sort: feed.posts.map(({ id }) => id), sortStacked: [] }),
  },
  {
    method: 'POST',
    path: /\/App\/[^/]+\/getProfile$/,
    answer: (_request, response) => sendJson(response, { id: 'local-profile', devices: {} }),
  },
  {
    method: 'POST',
    path: /\/App\/[^/]+\/fetchContentWithMessageType\/[^/]+\/\d+$/,
    answer: (_request, response) => sendJson(response, feed),
  },
  {
    method: 'GET',
    path: /\/App\/[^/]+\/fetchPost\/([^/]+)$/,
    answer(_request, response, [id]) {
      const post = feed.posts.find((candidate) => candidate.id === id);
      return post ? sendJson(response, post) : sendNothing(response, 404);
    },
  },
  {
    method: 'POST',
    path: /\/App\/[^/]+\/interactions\/[^/]+$/,
    answer: (_request, response) => sendJson(response, { success: true }),
  },
  {
    method: 'POST',
    path: /\/(setAttributes?|setUserId)$/,
    answer: (_request, response) => sendNothing(response, 204),
  },
];

/** The engagement service: the fonts, settings and posts of the Discover feed. */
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
