import { type Service, sendJson } from '@services/core/service';

/** The values of `remoteConfigDefaults` at the local service. */
const values = {
  app_check_enforced: false,
  discounts_enabled: true,
  ea_subcollection_navigation_enabled: false,
  mutex_enabled: false,
  rum_whitelist: '[]',
  sentry_exceptions_blacklist: '[]',
  show_pip_subcollections_carousel: true,
  wishlist_enabled: true,
};

export const remoteConfig: Service = {
  name: 'remoteConfig',
  hosts: ['config'],
  handle({ session }, response) {
    sendJson(response, { ...values, ...session.values.remoteConfig });
  },
};
