import { act, fireEvent, renderAsync, screen } from '@testing-library/react-native';
import { DevMenu, type DevMenuProps } from './DevMenu';
import { defineDevMenuScreen } from './defineDevMenuScreen';
import { Text } from './kit';

/** Enables the developer menu, and a second environment. */
jest.mock('@deployment', () => {
  const { browser, envs, ...deployment } = jest.requireActual('@deployment');
  const uat = { ...envs.store, _envType: 'uat', appCheckDebugToken: 'debug-token' };
  return { ...deployment, browser: { ...browser, showDevMenu: true }, envs: { ...envs, uat } };
});
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

const restart = jest.fn();
beforeEach(() => {
  restart.mockClear();
  Object.assign(globalThis, { location: { assign: restart } });
});

const Inspector = defineDevMenuScreen('Inspector', () => <Text>content</Text>);

async function openMenu(props: DevMenuProps = {}) {
  await renderAsync(<DevMenu {...props} />);
  await press(await screen.findByLabelText('Developer menu'));
}

const press = (element: Parameters<typeof fireEvent.press>[0]) => act(async () => fireEvent.press(element));

test('the badge shows the build and opens the list of screens', async () => {
  await openMenu({ screens: [Inspector] });
  expect(screen.getByText('store')).toBeTruthy();
  expect(screen.getByText('v1.0.0 (1)')).toBeTruthy();
  expect(screen.getAllByText(/^(Env Switcher|Inspector)$/).map(({ props }) => props.children)).toEqual([
    'Env Switcher',
    'Inspector',
  ]);
});

test('a screen stays selected while the menu is closed, until "Back" is pressed', async () => {
  await openMenu({ screens: [Inspector] });
  await press(screen.getByText('Inspector'));
  expect(screen.getByText('content')).toBeTruthy();
  await press(screen.getByText('Close'));
  expect(screen.queryByText('Inspector')).toBeNull();
  await press(screen.getByLabelText('Developer menu'));
  expect(screen.getByText('Inspector')).toBeTruthy();
  await press(screen.getByLabelText('Back'));
  expect(screen.getByText('Dev Menu')).toBeTruthy();
});

test('the environment switcher starts at the current environment and restarts the app in the selected one', async () => {
  await openMenu();
  await press(screen.getByText('Env Switcher'));
  expect(await screen.findByText('Current Environment')).toBeDisabled();
  await press(screen.getByText('uat'));
  await press(screen.getByText('Set Environment'));
  expect(restart).toHaveBeenCalledTimes(1);
  expect(localStorage.getItem('corla-env-name')).toBe('uat');

  await press(screen.getByLabelText('Back'));
  await press(screen.getByText('Env Switcher'));
  expect(screen.getByText('Current Environment')).toBeTruthy();
});

test('the settings shown for an environment do not reveal a secret of any region', async () => {
  await openMenu();
  await press(screen.getByText('Env Switcher'));
  await press(await screen.findByText('uat'));
  const preview = JSON.parse(screen.getByText(/"_packageName"/).props.children);
  const { dataSource } = preview;
  const secrets = [
    preview.appCheckDebugToken,
    preview.dataDog.clientToken,
    ...Object.keys(dataSource.vosk).flatMap((region) => [
      dataSource.vosk[region].headers['Corla-Api-Key'],
      dataSource.shopify.shop[region].storefrontAccessToken,
      dataSource.shopify.shop[region].searchanise.apiKey,
      dataSource.shopify.drawing[region].storefrontAccessToken,
      dataSource.wonderment.shop[region].accessToken,
      dataSource.wonderment.drawing[region].accessToken,
    ]),
  ];
  expect(new Set(secrets)).toEqual(new Set(['••••••••']));
  expect([preview.sentryDSN, preview._envType]).toEqual(['', 'uat']);
});
