import { readFileSync } from 'node:fs';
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

/** Returns the value of a response: JSON, a text, null for an empty response, or undefined if there is no such record. */
type Respond = (request: ServiceRequest, ...pathParameters: string[]) => unknown;

const routes: readonly (readonly [method: string, path: RegExp, respond: Respond])[] = [
  // The feed's content: fonts, settings, posts and products.
  [
    'GET',
    /^\/tarvik\/v1\/properties\/[^/]+\/fonts$/,
    ({ url }) =>
      fonts.map(({ name, format }) => ({
        name,
        format,
        link: `${url.origin}/tarvik/v1/fonts/${encodeURIComponent(name)}`,
        stylesheet: `@font-face { font-family: "${name}"; }`,
      })),
  ],
  [
    'GET',
    /^\/tarvik\/v1\/fonts\/([^/]+)$/,
    (_request, name) => {
      const font = fonts.find((candidate) => candidate.name === name);
      // The app's font registry takes fonts as Base64 text.
      return font && readFileSync(path.join(__dirname, 'fontFiles', font.file), 'base64');
    },
  ],
  ['GET', /\/App\/[^/]+\/getGlobalAppSettings$/, () => globalSettings],
  ['GET', /\/App\/[^/]+\/getAppSettings$/, () => appSettings],
  [
    'POST',
    /\/App\/[^/]+\/fetchContentWithMessageType\/([^/]+)\/(\d+)$/,
    (request, profileId = '', messageType) => {
      const { attributes = '[]', tags = [] } = JSON.parse(request.body || '{}');
      const saved = findProfile(request, profileId).attributes;
      const shopper = new Map([...saved, ...readAttributes(JSON.parse(attributes))]);
      const reader = getReaderSettings(request, shopper);
      return chooseContent(Number(messageType), [tags].flat(), shopper, reader);
    },
  ],
  [
    'GET',
    /\/App\/[^/]+\/fetchPost\/([^/]+)$/,
    (request, id = '') => {
      const post = findPost(id);
      return post && toResponse(post, getReaderSettings(request));
    },
  ],
  [
    'GET',
    /\/App\/[^/]+\/fetchPostByCustomIdentifier\/([^/]+)$/,
    (request, name = '') => {
      const post = findNamedPost(name);
      return post ? [toResponse(post, getReaderSettings(request))] : [];
    },
  ],
  [
    'GET',
    /\/products\/([A-Z]{2})\/(en|ja)\/([^/]+)$/,
    (_request, country = '', language, handle = '') => findProduct(country, toLanguage(language), handle),
  ],

  // The shoppers' profiles and answers.
  [
    'POST',
    /\/App\/[^/]+\/getProfile$/,
    (request) => {
      const { country, deviceIdentifier, locale } = JSON.parse(request.body);
      const { attributes, id } = findProfile(request, `profile-${getHash(deviceIdentifier)}`);
      attributes.set('language', [toLanguage(locale)]);
      attributes.set('Country', [String(country)]);
      return { id, devices: { [deviceIdentifier]: { id: deviceIdentifier } } };
    },
  ],
  [
    // Returns the stored data of a shopper, for tests and for developers.
    'GET',
    /\/Profiles\/([^/]+)$/,
    (request, profileId = '') => ({
      attributes: Object.fromEntries(findProfile(request, profileId).attributes),
    }),
  ],
  [
    'POST',
    /\/Profiles\/([^/]+)\/setAttributes?$/,
    (request, profileId = '') => {
      const { attributes } = findProfile(request, profileId);
      for (const [name, values] of readAttributes(JSON.parse(request.body))) attributes.set(name, values);
      return null;
    },
  ],
  [
    'POST',
    /\/App\/[^/]+\/updateUserPreference$/,
    (request) => {
      const { categoryId, choice, reservationId } = JSON.parse(request.body);
      findProfile(request, reservationId).choices.set(categoryId, choice);
      return null;
    },
  ],
  [
    'GET',
    /\/App\/[^/]+\/getUserPreferences$/,
    (request) => {
      const { choices } = findProfile(request, request.url.searchParams.get('reservationId') ?? '');
      return [...choices].map(([categoryId, status]) => ({ categoryId, status }));
    },
  ],
];

/** Fakes the engagement service: the posts of the feed, and the profiles of the shoppers who read them. */
export const engagement: Service = {
  name: 'engagement',
  hosts: ['engagement'],
  handle(request, response) {
    for (const [method, path, respond] of routes) {
      const match = method === request.method && path.exec(request.url.pathname);
      if (!match) continue;
      const value = respond(request, ...match.slice(1).map(decodeURIComponent));
      if (value === undefined) break;
      if (value === null) return sendStatus(response, 204);
      return typeof value === 'string' ? sendText(response, value) : sendJson(response, value);
    }
    sendStatus(response, 404);
  },
};
