import { readFileSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import path from 'node:path';
import { type Service, type ServiceRequest, sendJson, sendStatus, sendText } from '@services/core/service';
import { getHash } from '@services/seed/hash';
import { toLanguage } from '@services/seed/localizedText';
import { getMarket } from '@services/storefront/localization';
import { stores } from '@services/storefront/store';
import { appSettings, chooseContent, findNamedPost, findPost, toResponse } from './feeds';
import { findProduct } from './products';
import { type Attributes, findProfile, readAttributes } from './profiles';

/** The feed's fonts that aren't part of the app. They contain only Latin letters, to load fast. */
const fonts = [{ name: 'Gelasio Medium', file: 'gelasio-medium.ttf', format: 'ttf' }];

/** The service's settings for the app. Every value is a string, with its type beside it. */
const globalSettings = [
  // The app's id in the app-builder, which provides the fonts.
  { settingKey: 'createPropertyId', settingValue: '7', dataType: 'number' },
  { settingKey: 'isPlausibleAnalyticsEnabled', settingValue: 'false', dataType: 'boolean' },
];

/** Returns the shopper's language and product service URL. A guest's country comes from the request's language. */
function getReaderSettings({ headers, url }: ServiceRequest, shopper: Attributes = new Map()) {
  const [tag = 'en-US'] = String(headers['accept-language']).split(',');
  const language = toLanguage(shopper.get('language')?.[0] ?? tag);
  const country = shopper.get('Country')?.[0] ?? /-([A-Z]{2})$/.exec(tag)?.[1] ?? 'US';
  const store = stores.find(({ region }) => region === shopper.get('customerRegion')?.[0]);
  const market = store ? getMarket(store, country) : country;
  return { language, productServiceUrl: `${url.origin}/products/${market}/${language}` };
}

/** A request that the service handles. `pathParameters` are the groups of its path. */
type Route = {
  method: string;
  path: RegExp;
  respond(request: ServiceRequest, response: ServerResponse, pathParameters: string[]): void;
};

const routes: readonly Route[] = [
  // The feed's content: fonts, settings, posts and products.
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
      if (!font) return sendStatus(response, 404);
      // The app's font registry takes fonts as Base64 text.
      sendText(response, readFileSync(path.join(__dirname, 'fontFiles', font.file), 'base64'));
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

  // The shoppers' profiles and answers.
  {
    method: 'POST',
    path: /\/App\/[^/]+\/getProfile$/,
    respond(request, response) {
      const { country, deviceIdentifier, locale } = JSON.parse(request.body);
      const { attributes, id } = findProfile(request, `profile-${getHash(deviceIdentifier)}`);
      attributes.set('language', [toLanguage(locale)]);
      attributes.set('Country', [String(country)]);
      sendJson(response, { id, devices: { [deviceIdentifier]: { id: deviceIdentifier } } });
    },
  },
  {
    // Returns the stored data of a shopper, for tests and for developers.
    method: 'GET',
    path: /\/Profiles\/([^/]+)$/,
    respond(request, response, [profileId = '']) {
      const { attributes } = findProfile(request, profileId);
      sendJson(response, { attributes: Object.fromEntries(attributes) });
    },
  },
  {
    method: 'POST',
    path: /\/Profiles\/([^/]+)\/setAttributes?$/,
    respond(request, response, [profileId = '']) {
      const { attributes } = findProfile(request, profileId);
      for (const [name, values] of readAttributes(JSON.parse(request.body))) attributes.set(name, values);
      sendStatus(response, 204);
    },
  },
  {
    method: 'POST',
    path: /\/App\/[^/]+\/updateUserPreference$/,
    respond(request, response) {
      const { categoryId, choice, reservationId } = JSON.parse(request.body);
      findProfile(request, reservationId).choices.set(categoryId, choice);
      sendStatus(response, 204);
    },
  },
  {
    method: 'GET',
    path: /\/App\/[^/]+\/getUserPreferences$/,
    respond(request, response) {
      const { choices } = findProfile(request, request.url.searchParams.get('reservationId') ?? '');
      sendJson(
        response,
        [...choices].map(([categoryId, status]) => ({ categoryId, status })),
      );
    },
  },
];

/** Fakes the engagement service: the posts of the feed, and the profiles of the shoppers who read them. */
export const engagement: Service = {
  name: 'engagement',
  hosts: ['engagement'],
  handle(request, response) {
    for (const { method, path, respond } of routes) {
      const match = method === request.method && path.exec(request.url.pathname);
      if (match) return respond(request, response, match.slice(1).map(decodeURIComponent));
    }
    sendStatus(response, 404);
  },
};
