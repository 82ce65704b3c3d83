import { type Service, sendJson, sendStatus } from '@services/core/service';
import { getSession, getSessionId } from '@services/core/testSessions';
import { publish } from './component';
import { endpoints } from './endpoints';
import { screens } from './screens/screens';

const SCREEN = /\/properties\/[^/]+\/published-screens\/([^/]+)\/components$/;

/**
 * Fakes the app-builder service, which delivers the pages that the retailer's staff publish. Posts in the feed embed
 * these pages.
 */
export const appBuilder: Service = {
  name: 'app-builder',
  hosts: ['app-builder'],
  handle(request, response) {
    const { headers, url } = request;
    const endpoint = endpoints.get(url.pathname);
    if (endpoint) return sendJson(response, endpoint(request));
    const [, name = ''] = SCREEN.exec(url.pathname) ?? [];
    const id = decodeURIComponent(name);
    // A test can publish its own page, or replace an existing one: see `publishScreen`.
    const testScreen = getSession(getSessionId(headers)).values.get(`screen-${id}`);
    const screen = screens.get(id);
    if (testScreen) return sendJson(response, testScreen);
    return screen ? sendJson(response, publish(screen)) : sendStatus(response, 404);
  },
};
