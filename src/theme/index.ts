/** The app's visual vocabulary in one place. Code that is on the first screen imports the single modules instead. */

export { usStateNames } from '@/core/countries/usStateNames';
export { fontFamily, fonts, TEXT_VARIABLES } from './fonts';
export { borderStyle, flexStyle, fontStyle, priceStyles } from './fragments';
export { appIcons, iconKeyToFileKey } from './images/appIcons';
export { assetsImages } from './images/assetsImages';
export { darkMode, lightMode, palette } from './palettes';
