import { type ServiceRequest, sendJson, sendStatus, sendText } from '@services/core/service';
import { toLanguage } from '@services/seed/localizedText';
import { getMarket } from '@services/storefront/localization';
import { stores } from '@services/storefront/store';
import { appSettings, chooseContent, findNamedPost, findPost, toResponse } from './feeds';
import { fonts } from './fonts';
import { findProduct } from './products';
import { type Attributes, findProfile, readAttributes } from './profiles';
import type { Route } from './route';
import { globalSettings } from './settings.data';

/** Returns the shopper's language and product service URL. A guest's country comes from the request's language. */
function getReaderSettings({ headers, url }: ServiceRequest, shopper: Attributes = new Map()) {
  const [tag = 'en-US'] = String(headers['accept-language']).split(',');
  const language = toLanguage(shopper.get('language')?.[0] ?? tag);
  const country = shopper.get('Country')?.[0] ?? /-([A-Z]{2})$/.exec(tag)?.[1] ?? 'US';
  const store = stores.find(({ region }) => region === shopper.get('customerRegion')?.[0]);
  const market = store ? getMarket(store, country) : country;
  return { language, productServiceUrl: `${url.origin}/products/${market}/${language}` };
}

/** The routes for the feed's content: fonts, settings, posts and products. */
export const contentRoutes: readonly Route[] = [
  {
    method: 'GET',
    path: /^\/tarvik\/v1\/properties\/[^/]+\/fonts$/,
    respond: ({ url }, response) =>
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
    respond(_request, response, [name]) {
      const font = fonts.find((candidate) => candidate.name === name);
      return font ? sendText(response, font.data) : sendStatus(response, 404);
    },
  },
  {
    method: 'GET',
    path: /\/App\/[^/]+\/getGlobalAppSettings$/,
    respond: (_request, response) => sendJson(response, globalSettings),
  },
  {
    method: 'GET',
    path: /\/App\/[^/]+\/getAppSettings$/,
    respond: (_request, response) => sendJson(response, appSettings),
  },
  {
    method: 'POST',
    path: /\/App\/[^/]+\/fetchContentWithMessageType\/([^/]+)\/(\d+)$/,
    respond(request, response, [profileId = '', messageType]) {
      const { attributes = '[]', tags = [] } = JSON.parse(request.body || '{}');
      const saved = findProfile(request, profileId).attributes;
      const shopper = new Map([...saved, ...readAttributes(JSON.parse(attributes))]);
      const reader = getReaderSettings(request, shopper);
      sendJson(response, chooseContent(Number(messageType), [tags].flat(), shopper, reader));
    },
  },
  {
    method: 'GET',
    path: /\/App\/[^/]+\/fetchPost\/([^/]+)$/,
    respond(request, response, [id = '']) {
      const post = findPost(id);
      return post
        ? sendJson(response, toResponse(post, getReaderSettings(request)))
        : sendStatus(response, 404);
    },
  },
  {
    method: 'GET',
    path: /\/App\/[^/]+\/fetchPostByCustomIdentifier\/([^/]+)$/,
    respond(request, response, [name = '']) {
      const post = findNamedPost(name);
      sendJson(response, post ? [toResponse(post, getReaderSettings(request))] : []);
    },
  },
  {
    method: 'GET',
    path: /\/products\/([A-Z]{2})\/(en|ja)\/([^/]+)$/,
    respond(_request, response, [country = '', language, handle = '']) {
      const product = findProduct(country, toLanguage(language), handle);
      return product ? sendJson(response, product) : sendStatus(response, 404);
    },
  },
];
