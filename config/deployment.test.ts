import fs from 'node:fs';
import path from 'node:path';
import type { Regional } from '@framework/env/config';
import { createDeployment } from './deployment';
import { localSettings } from './local';
import { getSettingNames, REGION_CODES, type SettingName, settings } from './settings';

const local = createDeployment({});

const toEnvironment = (values: ReturnType<typeof localSettings>) => ({
  CORLA_DEPLOYMENT: 'store',
  ...Object.fromEntries(Object.entries(values).map(([name, value]) => [`CORLA_${name}`, value])),
});

test('every region has all its entries, with matching URLs', () => {
  const { dataSource, corla, klaviyo } = local.deployment.envs.store;
  const { vosk, shopify, shopifyCustomerAccount, wonderment } = dataSource;
  const tables: Regional<unknown>[] = [
    vosk,
    shopify.shop,
    shopify.drawing,
    shopifyCustomerAccount,
    wonderment.shop,
    wonderment.drawing,
    corla.baseUrl,
    klaviyo.siteId,
  ];
  for (const table of tables) expect(Object.keys(table)).toEqual(REGION_CODES);

  for (const region of REGION_CODES) {
    for (const store of [shopify.shop[region], shopify.drawing[region]]) {
      expect(store.domain).toBe(`${store.baseUrl}/api/2026-04/graphql.json`);
    }
    expect(vosk[region]).toEqual({
      domain: vosk.US.domain,
      headers: {
        ...vosk.US.headers,
        'Corla-Shop-Domain': new URL(shopify.shop[region].baseUrl).host,
      },
    });
  }
  const shops = new Set(REGION_CODES.map((region) => vosk[region].headers['Corla-Shop-Domain']));
  expect(shops.size).toBe(REGION_CODES.length);
  expect(corla.baseUrl.CA).toBe(corla.baseUrl.US);
});

test('a real deployment takes every setting from the environment', () => {
  const values = { ...localSettings(1), BUILD_NUMBER: '4711', BUILD_TYPE: 'internal' };
  for (const name of getSettingNames()) {
    const { optional } = settings[name];
    if (optional) values[name] = name === 'SENTRY_DSN' ? 'https://key@crash.test/1' : 'optional-value';
  }
  // An older client id.
  values.CUSTOMER_ACCOUNT_CLIENT_ID_US = `shp_${values.CUSTOMER_ACCOUNT_CLIENT_ID_US}`;
  const { name, deployment, googleServices } = createDeployment(toEnvironment(values));
  const built = JSON.stringify([deployment, googleServices]);
  expect(name).toBe('store');
  expect(getSettingNames().filter((setting) => !built.includes(values[setting] ?? 'missing'))).toEqual([]);
});

test('a release contains no local URL and no debug token', () => {
  const values = { ...localSettings(1), APP_CHECK_DEBUG_TOKEN: 'debug-token' };
  const published = Object.entries(values).map(([name, value]) => [
    name,
    value?.replaceAll(/localhost(:1)?/g, 'corla.test'),
  ]);
  const { deployment } = createDeployment(toEnvironment(Object.fromEntries(published)));
  expect(JSON.stringify(deployment)).not.toMatch(/localhost|debug-token/);
});

test('a build with settings but no deployment name is refused', () => {
  const { CORLA_DEPLOYMENT, ...nameless } = toEnvironment(localSettings(1));
  expect(() => createDeployment(nameless)).toThrow('CORLA_DEPLOYMENT is missing');
  expect(createDeployment({ ...nameless, CORLA_DEPLOYMENT: 'local' }).name).toBe('local-4010');
});

test.each<[SettingName, string | undefined, string]>([
  ['VOSK_API_KEY', undefined, 'CORLA_VOSK_API_KEY is missing'],
  ['SHOP_URL_JP', 'https://shop.test/', 'CORLA_SHOP_URL_JP is malformed'],
  ['WONDERMENT_URL', 'https://tracking.test', 'CORLA_WONDERMENT_URL is malformed'],
])('a deployment is refused when %s is %s', (name, value, expected) => {
  const environment = toEnvironment({ ...localSettings(1), [name]: value });
  expect(() => createDeployment(environment)).toThrow(expected);
});

test('the template lists every setting with its format', () => {
  const template = fs.readFileSync(path.join(__dirname, 'template.env'), 'utf8');
  const listed = template.split('\n').filter((line) => /^CORLA_(?!DEPLOYMENT)/.test(line));
  const expected = getSettingNames().map((name) => {
    const { format, secret, optional } = settings[name];
    const notes = [format, secret && 'secret', optional && 'may be empty'].filter(Boolean).join('; ');
    // The comment at the first region applies to all.
    return REGION_CODES.slice(1).some((code) => name.endsWith(`_${code}`))
      ? `CORLA_${name}=`
      : `CORLA_${name}= # ${notes}`;
  });
  expect(listed).toEqual(expected);
});

test('builds with different settings have different names', () => {
  const names = [{}, { CORLA_SERVICES_PORT: '4024' }, { CORLA_SHOW_DEV_MENU: '1' }].map(
    (environment) => createDeployment(environment).name,
  );
  expect(names).toEqual(['local-4010', 'local-4024', 'local-4010-menu']);
});
