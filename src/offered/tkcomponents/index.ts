/** The framework's UI kit with the app's language and images, for other apps. Screens import the single files. */

export { style as SearchBarStyles } from '@framework/offered/ui-kit/SearchBar/styles';
export { style as SearchScreenStyles } from '@framework/offered/ui-kit/SearchScreen/styles';
export { ModalHalfScreenPosition } from '@framework/ui-kit/ModalHalfScreen/HalfScreenSheet';
export { PageIndicator } from '@framework/ui-kit/PageIndicator/PageIndicator';
export { Loading } from '@/components/ui/Loading/Loading';
export { Modal } from '@/components/ui/Modal/Modal';
export { Accordion } from '@/components/ui/tkcomponents/Accordion';
export { Button } from '@/components/ui/tkcomponents/Button';
export { ModalHalfScreen } from '@/components/ui/tkcomponents/ModalHalfScreen';
export { MultiCarousel } from '@/components/ui/tkcomponents/MultiCarousel';
export { Price } from '@/components/ui/tkcomponents/Price';
export { i18n as tr, keys as trKeys } from '@/i18n/i18n';
export { SearchBar } from './SearchBar';
export { SearchScreen } from './SearchScreen';
