import '@tests/setup/node';
import { createHash, randomUUID, webcrypto } from 'node:crypto';
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { installExpoGlobalPolyfill } from 'expo-modules-core/src/polyfill/dangerous-internal';
import { AppState, NativeModules, Platform } from 'react-native';
import { RNFBAnalyticsModule } from './analytics';
import { RNCDatePicker } from './calendar';
import { ShopifyCheckoutSheetKit } from './checkout';
import { ExpoNetwork } from './connection';
import { ContentFonts } from './contentFonts';
import * as device from './device';
import { ExpoAsset, FileSystem } from './files';
import * as firebase from './firebase';
import { BluedotPointSDK } from './geofencing';
import { KeyboardEdge } from './keyboard';
import { LaunchLink, OutsideLink } from './links';
import { ExpoLocation } from './location';
import { KlaviyoReactNativeSdk } from './marketing';
import { DdRum, DdSdk, DdSessionReplay } from './monitoring';
import { notifications } from './notifications';
import { ExpoNotificationPermissionsModule, PermissionsAndroid } from './permissions';
import { KeyboardReach, ReadingOrder } from './screenReader';
import { ExpoSecureStore, SecretsFile } from './secureStore';
import { RNCAsyncStorage } from './storage';
import { RNCWebViewModule } from './webPage';

/*
 * Installs a simulated native side that behaves like the packages' Android sources. The packages' JavaScript and the
 * app's Android modules run unchanged on top of it.
 */

// Expo's polyfills. Node.js has its own `fetch` and `URL`. Of the rest, only the one for `import.meta` is needed.
jest.mock('expo/src/winter', () => ({}));
Object.assign(globalThis, { __ExpoImportMetaRegistry: {} });
jest.mock('expo/src/async-require/messageSocket', () => ({}));

Object.assign(globalThis, { XMLHttpRequest: createJsdomWindow().XMLHttpRequest });

installExpoGlobalPolyfill();

/** The app's own native modules are named like their files. */
const ownModules = readdirSync('platform/native').map((file) => path.parse(file).name);
const pickOwn = (modules: Record<string, object>) =>
  Object.fromEntries(Object.entries(modules).filter(([name]) => ownModules.includes(name)));

Object.assign(globalThis.expo.modules, {
  ...device.deviceInfo,
  ...pickOwn({
    ContentFonts,
    KeyboardEdge,
    KeyboardReach,
    LaunchLink,
    OutsideLink,
    ReadingOrder,
    SecretsFile,
    WebPageData: device.WebPageData,
    WebViewAgent: device.WebViewAgent,
  }),
  ...notifications,
  ExpoAsset,
  ExpoCrypto: {
    digestStringAsync: async (_algorithm: string, text: string) =>
      createHash('sha256').update(text).digest('hex'),
    getRandomValues: (bytes: Uint8Array) => webcrypto.getRandomValues(bytes),
    randomUUID,
  },
  ExpoCryptoAES: { EncryptionKey: Object, SealedData: Object },
  ExpoImage: { Image: Object },
  ExpoLocation,
  ExpoNetwork,
  ExpoNotificationPermissionsModule,
  ExpoSecureStore,
  ExpoVideo: {
    VideoPlayer: class extends globalThis.expo.SharedObject {
      pause() {}
      play() {}
    },
    setVideoCacheSizeAsync: async () => {},
  },
  ExpoVideoThumbnails: {},
  ExponentConstants: { manifest: { extra: {} } },
  FileSystem,
});

Object.assign(AppState, { currentState: 'active' });
Object.assign(Platform.constants, { Release: '14' });

Object.assign(NativeModules, {
  ...firebase,
  BluedotPointSDK,
  DdRum,
  DdSdk,
  DdSessionReplay,
  KlaviyoReactNativeSdk,
  PermissionsAndroid,
  RNCAsyncStorage,
  RNCSafeAreaContext: device.RNCSafeAreaContext,
  RNCDatePicker,
  RNCMaterialDatePicker: {},
  RNCMaterialTimePicker: {},
  RNCTimePicker: {},
  RNCWebViewModule,
  RNFBAnalyticsModule,
  ShopifyCheckoutSheetKit,
});
