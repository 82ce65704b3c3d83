/** The data of the simulated phone. */
export const deviceInfo = {
  ExpoApplication: {
    androidId: 'a1b2c3',
    applicationId: 'com.corla.app',
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
  },
  ExpoLocalization: {
    getCalendars: () => [{ timeZone: 'Europe/London' }],
    getLocales: () => [{ languageTag: 'en-GB', languageCode: 'en', regionCode: 'GB' }],
  },
};

export const WebViewAgent = {
  getUserAgent: async () => 'Mozilla/5.0 (Linux; Android 14; wv) Chrome/130.0 Mobile Safari/537.36',
};

/** A fake of the app's own native module, which deletes the cookies and storage of web pages. */
export const WebPageData = { clear: async () => {} };

export const RNCSafeAreaContext = {
  getConstants: () => ({
    initialWindowMetrics: {
      insets: { top: 24, right: 0, bottom: 16, left: 0 },
      frame: { x: 0, y: 0, width: 390, height: 844 },
    },
  }),
};
