import { type PropsWithChildren, useEffect, useState } from 'react';
import { REGION } from '@/core/enums/regions';
import { findLanguage } from '@/core/locale/fetchLocale';
import { buildLocale } from '@/core/locale/locale';
import { connectStore } from '@/core/store/connectedStore';
import { initialFlags } from '@/core/store/flags';
import { loadTranslations, updateTranslations } from '@/i18n/i18n';

async function setRegionToJapan(): Promise<void> {
  const region = REGION.JP;
  const language = findLanguage(region);
  const locale = buildLocale({ currencyCountry: 'JP', geolocationCountry: 'JP', language, region });
  await loadTranslations(locale);
  updateTranslations(locale);
  connectStore({ dispatch: () => undefined, getState: () => ({ flags: { ...initialFlags, locale } }) });
}

/** Renders a component as in Japan: in Japanese with `npm run look -- … --language ja`, otherwise in English. */
export function InJapan({ children }: PropsWithChildren) {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    setRegionToJapan().then(() => setReady(true));
  }, []);
  return isReady && children;
}
