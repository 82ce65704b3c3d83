/**
 * All that the kit offers to others, by name: pages that a server lays out name their components so. Inside the kit,
 * components import one another directly.
 */
export { Modal } from 'react-native';
export { Accordion } from './Accordion/Accordion';
export { ApplePay } from './ApplePay';
export { Button } from './Button/Button';
export { style as ButtonStyles } from './Button/styles';
export { Loading } from './Loading/Loading';
export { ModalHalfScreenPosition } from './ModalHalfScreen/HalfScreenSheet';
export { ModalHalfScreen } from './ModalHalfScreen/ModalHalfScreen';
export { MultiCarousel } from './MultiCarousel/MultiCarousel';
export { NavArrow } from './NavArrow/NavArrow';
export { PageIndicator } from './PageIndicator/PageIndicator';
export { Price } from './Price/Price';
export { applyDefaults } from './props/applyDefaults';
export { SelectableRow } from './SelectableRow/SelectableRow';
export {
  conditionalStyle,
  extractContainerStyles,
  extractFont,
  extractHostStyles,
  extractSandwichedStyles,
} from './style/extractStyles';
export { FormFKStyles, FormStyles } from './style/formStyles';
export { border, color, grays, padding, palette, types, weights } from './style/palette';
export { darken, lighten } from './style/shade';
export { TouchableDelay } from './TouchableLink/TouchableDelay';
export {
  TouchableHighlightLink,
  TouchableOpacityLink,
  TouchableWithoutFeedbackLink,
} from './TouchableLink/TouchableLink';
export { kitI18n as tr, translationKeys as trKeys } from './translation/kitI18n';
