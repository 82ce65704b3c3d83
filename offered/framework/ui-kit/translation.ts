import * as en from '@offered/framework/ui-kit/translation/en';

export { kitI18n as default, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';

export const translationAssets = { en };
