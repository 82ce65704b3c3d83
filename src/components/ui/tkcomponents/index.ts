/** The framework's kit, adapted to the app's language and pictures, for other apps. Screens import the single files. */
export { ModalHalfScreenPosition } from '@framework/ui-kit/ModalHalfScreen/HalfScreenSheet';
export { PageIndicator } from '@framework/ui-kit/PageIndicator/PageIndicator';
export { style as SearchBarStyles } from '@framework/ui-kit/SearchBar/styles';
export { style as SearchScreenStyles } from '@framework/ui-kit/SearchScreen/styles';
export { Loading } from '@/components/ui/Loading/Loading';
export { Modal } from '@/components/ui/Modal/Modal';
export { i18n as tr, keys as trKeys } from '@/i18n/i18n';
export { Accordion } from './Accordion';
export { Button } from './Button';
export { ModalHalfScreen } from './ModalHalfScreen';
export { MultiCarousel } from './MultiCarousel';
export { Price } from './Price';
export { SearchBar } from './SearchBar';
export { SearchScreen } from './SearchScreen';
