import {
  type CMSInstance,
  type CMSSlotContent,
  ContentManagementSystemProvider,
} from '@offered/framework/ui-kit/content-slots';
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { CMSBannerCarousel } from './CMSBannerCarousel';
import { CMSBannerStacked } from './CMSBannerStacked';

/** Replaces the browser's `window.open`. */
const open = jest.fn();
Object.assign(window, { open });

const contentForSlot = jest.fn<Promise<CMSSlotContent | null>, unknown[]>();

class Provider extends ContentManagementSystemProvider {
  contentForSlot = contentForSlot;
  contentForGroup = async () => undefined;
  identifiersForSlot = async () => null;
}

const slot = {
  cmsProviderGroup: 'Home',
  cmsProviderIdentifier: 'coats',
  cmsProviderManagementConfig: new Provider({ environment: 1, propertyId: 1 }),
  cmsProviderSlot: 'Top',
};

const wide = { path: 'https://example.com/wide.png', width: 600, height: 200 };
const coats: CMSInstance = { Image: wide, Link: 'https://example.com/coats', Title: 'Coats' };
const WIDTH = 390;

const mockSlot = (...instances: CMSInstance[]) => contentForSlot.mockResolvedValue({ instances });

const renderBanners = async (element: ReactElement) => {
  await render(element);
  await act(async () => {});
};

/** The banner's size after the first layout. */
const getSize = async (label: string) => {
  const layout = { height: 0, width: WIDTH, x: 0, y: 0 };
  await act(async () => void fireEvent(screen.getByLabelText(label), 'layout', { nativeEvent: { layout } }));
  const { height, width } = StyleSheet.flatten(screen.getByLabelText(label).props.style);
  return { height, width };
};

beforeEach(() => {
  contentForSlot.mockReset();
  open.mockReset();
});

test.each<[string, CMSInstance, object, { width: number; height: number }]>([
  ['as wide as its container, in the aspect ratio of its image', {}, {}, { width: WIDTH, height: 130 }],
  ['as wide as `imageWidth`', {}, { imageWidth: 300 }, { width: 300, height: 100 }],
  ['as high as `imageHeight`', {}, { imageHeight: 0 }, { width: WIDTH, height: 0 }],
  [
    "square if the image's size is unknown",
    { Image: { path: wide.path } },
    {},
    { width: WIDTH, height: WIDTH },
  ],
  [
    'in the aspect ratio of the Retina image, if there is one',
    { 'Retina-Image': { ...wide, height: 400 } },
    {},
    { width: WIDTH, height: 260 },
  ],
  [
    'in the aspect ratio of the regular image, if the Retina image has no URL',
    { 'Retina-Image': {} },
    {},
    { width: WIDTH, height: 130 },
  ],
])('a banner is %s', async (_name, instance, props, size) => {
  mockSlot({ ...coats, ...instance });
  await renderBanners(<CMSBannerStacked {...slot} {...props} />);
  expect(await getSize('Coats')).toEqual(size);
  expect(StyleSheet.flatten(screen.getByRole('link').props.style)).toMatchObject({ width: size.width });
});

test('a pressed banner opens its link, unless the caller handles the press', async () => {
  const consoleLog = jest.spyOn(console, 'log').mockImplementation();
  mockSlot(coats, { Image: wide, Title: 'Sale' });
  await renderBanners(<CMSBannerStacked {...slot} />);
  await userEvent.press(screen.getByRole('link'));
  expect(open).toHaveBeenCalledWith(coats.Link, '_blank', 'noopener');
  expect(consoleLog).not.toHaveBeenCalled();
  open.mockImplementation(() => {
    throw new Error('No app can open it');
  });
  await userEvent.press(screen.getByRole('link'));
  expect(consoleLog.mock.calls).toEqual([['Unable to open link', coats.Link]]);

  const onPress = jest.fn();
  await screen.rerender(<CMSBannerStacked {...slot} onPress={onPress} />);
  await userEvent.press(screen.getByRole('link'));
  expect(onPress.mock.calls).toEqual([[coats]]);
  expect(open).toHaveBeenCalledTimes(2);
  consoleLog.mockRestore();
});

test('the carousel has a page for each banner', async () => {
  mockSlot(coats, { ...coats, Title: 'Boots' }, { ...coats, Title: 'Hats' });
  await renderBanners(
    <CMSBannerCarousel {...slot} getAccessibilityLabel={({ Title }) => `To the ${Title}`} />,
  );
  expect(await getSize('To the Hats')).toEqual({ width: WIDTH, height: 130 });
  expect(screen.getAllByTestId(/dot/)).toHaveLength(3);
});

test('a slot is requested once, and a failed request renders nothing and logs a warning', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const failure = new Error('Offline');
  contentForSlot.mockRejectedValue(failure);
  await renderBanners(<CMSBannerStacked {...slot} />);
  expect(screen.toJSON()).toBeNull();
  expect(warn.mock.calls).toEqual([['Error fetching content for slot Home, Top, coats', failure]]);
  await screen.rerender(<CMSBannerStacked {...slot} cmsProviderSlot="Bottom" />);
  expect(contentForSlot.mock.calls).toEqual([['Home', 'Top', 'coats', expect.anything()]]);
  warn.mockRestore();
});
