import { type PropsWithChildren, useEffect, useState } from 'react';
import { REGION } from '@/core/enums/regions';
import { buildLocale } from '@/core/locale/buildLocale';
import { injectStoreToLocaleHelpers } from '@/core/locale/stateNamesStore';
import { initialFlags } from '@/core/store/flags';
import { i18n, loadTables, updateTranslations } from '@/i18n/i18n';

async function settleInJapan(): Promise<void> {
  await loadTables({ isJPRegion: true });
  updateTranslations({ isJPRegion: true });
  const locale = buildLocale({
    currencyCountry: 'JP',
    geolocationCountry: 'JP',
    language: i18n.currentLocale(),
    region: REGION.JP,
  });
  injectStoreToLocaleHelpers({ getState: () => ({ flags: { ...initialFlags, locale } }) });
}

/** Draws a component in Japanese on a Japanese phone: `npm run look -- … --language ja`. */
export function InDeviceLanguage({ children }: PropsWithChildren) {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    settleInJapan().then(() => setReady(true));
  }, []);
  return isReady && children;
}
