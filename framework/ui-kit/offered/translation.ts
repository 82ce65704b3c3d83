import * as en from '../translation/en';

export { kitI18n as default, translationKeys } from '../translation/kitI18n';

export const translationAssets = { en };
