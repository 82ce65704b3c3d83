import './testDeployment';

import { act, fireEvent, renderAsync, screen } from '@testing-library/react-native';
import { type ComponentProps, createElement } from 'react';
import { DevMenu } from './DevMenu';
import { defineDevMenuScreen } from './defineDevMenuScreen';
import * as kit from './kit';

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

const restart = jest.fn();
beforeEach(() => {
  restart.mockClear();
  Object.assign(globalThis, { location: { assign: restart } });
});

const Inspector = defineDevMenuScreen('Inspector', () =>
  createElement(kit.DataView, { content: { a: [1] } }),
);

async function openMenu(props: ComponentProps<typeof DevMenu> = {}) {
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
  expect(screen.getByText('{\n  "a": [\n    1\n  ]\n}')).toBeTruthy();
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
    preview.cmsToken,
    preview.engagement.apiKey,
    preview.engagementLegacy.apiKey,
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

test('the app does not restart if the preparation for it fails', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  const fail = () => Promise.reject(new Error('Not now.'));
  await openMenu({ onEnvChange: fail, onRestart: fail });
  await press(screen.getByText('Reload App'));
  await press(screen.getByText('Env Switcher'));
  await press(await screen.findByText('uat'));
  await press(screen.getByText('Set Environment'));
  expect(restart).not.toHaveBeenCalled();
  expect(localStorage.getItem('corla-env-name')).toBeNull();
  error.mockRestore();
});
