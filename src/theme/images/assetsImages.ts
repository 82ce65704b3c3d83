import arrow from '@assets/interim/arrow.png';
import arrowDown from '@assets/interim/arrowDown.png';
import arrowLeft from '@assets/interim/arrowLeft.png';
import arrowLeftWhite from '@assets/interim/arrowLeftWhite.png';
import arrowRight from '@assets/interim/arrowRight.png';
import arrowRightBold from '@assets/interim/arrowRightBold.png';
import bag from '@assets/interim/bag.png';
import bagTab from '@assets/interim/bagTab.png';
import bagTabSelected from '@assets/interim/bagTabSelected.png';
import check from '@assets/interim/check.png';
import clearIcon from '@assets/interim/clearIcon.png';
import close from '@assets/interim/close.png';
import corlaBoxLogo from '@assets/interim/corlaBoxLogo.png';
import corlaWhiteLogo from '@assets/interim/corlaWhiteLogo.png';
import discover from '@assets/interim/discover.png';
import discoverSelected from '@assets/interim/discoverSelected.png';
import drawings from '@assets/interim/drawings.png';
import drawingsSelected from '@assets/interim/drawingsSelected.png';
import easterEgg from '@assets/interim/easterEgg.png';
import easterEggInactive from '@assets/interim/easterEggInactive.png';
import error from '@assets/interim/error.png';
import filterWhite from '@assets/interim/filterWhite.png';
import ghostStar from '@assets/interim/ghostStar.png';
import heartBlack from '@assets/interim/heartBlack.png';
import loaderBlack from '@assets/interim/loaderBlack.png';
import loaderWhite from '@assets/interim/loaderWhite.png';
import lock from '@assets/interim/lock.png';
import logo from '@assets/interim/logo.png';
import minus from '@assets/interim/minus.png';
import pause from '@assets/interim/pause.png';
import phone from '@assets/interim/phone.png';
import placeholder from '@assets/interim/placeholder.png';
import play from '@assets/interim/play.png';
import plus from '@assets/interim/plus.png';
import profile from '@assets/interim/profile.png';
import profileSelected from '@assets/interim/profileSelected.png';
import question from '@assets/interim/question.png';
import remove from '@assets/interim/remove.png';
import removeWhite from '@assets/interim/removeWhite.png';
import searchIcon from '@assets/interim/searchIcon.png';
import shoe from '@assets/interim/shoe.png';
import shop from '@assets/interim/shop.png';
import shopSelected from '@assets/interim/shopSelected.png';
import warning from '@assets/interim/warning.png';
import whiteClose from '@assets/interim/whiteClose.png';
import { regionIcons } from './regionIcons';

export const assetsImages = {
  tabIcons: {
    discover,
    discoverSelected,
    shop,
    shopSelected,
    drawings,
    drawingsSelected,
    bag: bagTab,
    bagSelected: bagTabSelected,
    profile,
    profileSelected,
  },
  bag,
  heartBlack,
  easterEgg,
  easterEggInactive,
  check,
  arrow,
  arrowRight,
  arrowRightBold,
  arrowLeft,
  arrowLeftWhite,
  arrowDown,
  error,
  warning,
  close,
  whiteClose,
  searchIcon,
  clearIcon,
  plus,
  minus,
  lock,
  loaderWhite,
  loaderBlack,
  remove,
  ghostStar,
  removeWhite,
  filterWhite,
  logo,
  corlaWhiteLogo,
  corlaBoxLogo,
  iconArrow: arrowRight,
  iconClose: close,
  imagePlaceholder2: placeholder,
  regionIcons,
  drawing: { lock, question, shoes: shoe, phone, shoe, emptyFootwear: shoe },
  pdp: { placeholder2: placeholder, playButton: play, pauseButton: pause },
};
