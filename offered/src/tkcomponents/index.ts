/** The framework's UI kit with the app's language and images. */

export { PageIndicator } from '@framework/ui-kit/PageIndicator';
export { ModalHalfScreenPosition } from '@offered/framework/ui-kit/ModalHalfScreen/HalfScreenSheet';
export { style as SearchBarStyles } from '@offered/framework/ui-kit/SearchBar/styles';
export { style as SearchScreenStyles } from '@offered/framework/ui-kit/SearchScreen/styles';
export { Loading } from '@/components/ui/Loading';
export { Modal } from '@/components/ui/Modal';
export { MultiCarousel } from '@/components/ui/MultiCarousel';
export { i18n as tr, keys as trKeys } from '@/i18n/i18n';
export { Accordion } from './Accordion';
export { Button } from './Button';
export { ModalHalfScreen } from './ModalHalfScreen';
export { Price } from './Price';
export { SearchBar } from './SearchBar';
export { SearchScreen } from './SearchScreen';
