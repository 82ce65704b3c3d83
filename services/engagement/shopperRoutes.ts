/*
 * Answers the app's requests about a shopper by reading or changing the profile that `findProfile`
 * keeps for the session. An unknown id gets a new profile, so requests may arrive in any order.
 * Device updates and `setUserId` are acknowledged without storing anything.
 */
import { sendJson, sendStatus } from '@services/core/service';
import { getHash } from '@services/seed/hash';
import { toLanguage } from '@services/seed/localizedText';
import { findProfile, readAttributes } from './profiles';
import type { Route } from './route';

/** The routes for shoppers' profiles, events and answers. */
export const shopperRoutes: readonly Route[] = [
  {
    method: 'POST',
    path: /\/App\/[^/]+\/getProfile$/,
    respond(request, response) {
      const { accountId, country, deviceIdentifier, locale } = JSON.parse(request.body);
      // An empty or missing `accountId` falls back to the device, so a guest who signs in moves to
      // another profile.
      const { attributes, id } = findProfile(request, `profile-${getHash(accountId || deviceIdentifier)}`);
      attributes.set('language', [toLanguage(locale)]);
      attributes.set('Country', [String(country)]);
      sendJson(response, { id, devices: { [deviceIdentifier]: { id: deviceIdentifier } } });
    },
  },
  {
    method: 'POST',
    path: /\/App\/[^/]+\/interactions\/([^/]+)$/,
    respond(request, response, [profileId = '']) {
      findProfile(request, profileId).interactions.push(...JSON.parse(request.body).interactions);
      sendJson(response, { success: true });
    },
  },
  {
    // Returns the stored data of a shopper, for tests and for developers.
    method: 'GET',
    path: /\/Profiles\/([^/]+)$/,
    respond(request, response, [profileId = '']) {
      const { attributes, interactions } = findProfile(request, profileId);
      sendJson(response, { attributes: Object.fromEntries(attributes), interactions });
    },
  },
  {
    method: 'POST',
    path: /\/Profiles\/([^/]+)\/setAttributes?$/,
    respond(request, response, [profileId = '']) {
      const { attributes } = findProfile(request, profileId);
      // Replaces the values of each attribute sent and keeps the others. A `valuearray` of "a,b"
      // becomes two values, and an empty value leaves an empty list, which meets no condition.
      for (const [name, values] of readAttributes(JSON.parse(request.body))) attributes.set(name, values);
      sendStatus(response, 204);
    },
  },
  {
    method: 'PATCH',
    path: /\/Devices\/[^/]+$/,
    respond: (_request, response) => sendStatus(response, 204),
  },
  {
    method: 'POST',
    path: /\/App\/[^/]+\/[^/]+\/setUserId$/,
    respond: (_request, response) => sendStatus(response, 204),
  },
  {
    method: 'POST',
    path: /\/App\/[^/]+\/updateUserPreference$/,
    respond(request, response) {
      const { categoryId, choice, reservationId } = JSON.parse(request.body);
      // `reservationId` holds the profile's id here. A later choice for the same item replaces the
      // earlier one.
      findProfile(request, reservationId).choices.set(categoryId, choice);
      sendStatus(response, 204);
    },
  },
  {
    method: 'GET',
    path: /\/App\/[^/]+\/getUserPreferences$/,
    respond(request, response) {
      // A profile without choices gives an empty list, not an error.
      const { choices } = findProfile(request, request.url.searchParams.get('reservationId') ?? '');
      sendJson(
        response,
        [...choices].map(([categoryId, status]) => ({ categoryId, status })),
      );
    },
  },
];
