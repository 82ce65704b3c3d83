import * as en from '@framework/offered/ui-kit/translation/en';

export { kitI18n as default, translationKeys } from '@framework/offered/ui-kit/translation/kitI18n';

export const translationAssets = { en };
