import activeStepper from '@assets/icons/activeStepper.png';
import activeStepperValidated from '@assets/icons/activeStepperValidated.png';
import applePay from '@assets/icons/applePay.png';
import arrow from '@assets/icons/arrow.png';
import arrowDown from '@assets/icons/arrowDown.png';
import arrowLeft from '@assets/icons/arrowLeft.png';
import arrowLeftWhite from '@assets/icons/arrowLeftWhite.png';
import arrowRight from '@assets/icons/arrowRight.png';
import arrowRightBold from '@assets/icons/arrowRightBold.png';
import bag from '@assets/icons/bag.png';
import box from '@assets/icons/box.png';
import check from '@assets/icons/check.png';
import clearIcon from '@assets/icons/clearIcon.png';
import close from '@assets/icons/close.png';
import drawingLock from '@assets/icons/drawingLock.png';
import easterEgg from '@assets/icons/easterEgg.png';
import easterEggInactive from '@assets/icons/easterEggInactive.png';
import error from '@assets/icons/error.png';
import faceID from '@assets/icons/faceID.png';
import filterWhite from '@assets/icons/filterWhite.png';
import ghostStar from '@assets/icons/ghostStar.png';
import greenCheckmark from '@assets/icons/greenCheckmark.png';
import heartBlack from '@assets/icons/heartBlack.png';
import loaderBlack from '@assets/icons/loaderBlack.png';
import loaderWhite from '@assets/icons/loaderWhite.png';
import lock from '@assets/icons/lock.png';
import minus from '@assets/icons/minus.png';
import pauseButton from '@assets/icons/pauseButton.png';
import payPal from '@assets/icons/payPal.png';
import playButton from '@assets/icons/playButton.png';
import plus from '@assets/icons/plus.png';
import question from '@assets/icons/question.png';
import remind from '@assets/icons/remind.png';
import remove from '@assets/icons/remove.png';
import removeWhite from '@assets/icons/removeWhite.png';
import searchIcon from '@assets/icons/searchIcon.png';
import share from '@assets/icons/share.png';
import storeArrow from '@assets/icons/storeArrow.png';
import tooltip from '@assets/icons/tooltip.png';
import touchID from '@assets/icons/touchID.png';
import warning from '@assets/icons/warning.png';
import whiteCheck from '@assets/icons/whiteCheck.png';
import whiteCheck2 from '@assets/icons/whiteCheck2.png';
import whiteClose from '@assets/icons/whiteClose.png';
import whiteError from '@assets/icons/whiteError.png';
import appIcons from '@assets/images/appIcons.png';
import collaborationBadge from '@assets/images/collaborationBadge.png';
import corlaBoxLogo from '@assets/images/corlaBoxLogo.png';
import corlaWhiteLogo from '@assets/images/corlaWhiteLogo.png';
import drawingPhone from '@assets/images/drawingPhone.png';
import drawingShoe from '@assets/images/drawingShoe.png';
import drawingShoes from '@assets/images/drawingShoes.png';
import emptyFootwear from '@assets/images/emptyFootwear.png';
import footwearBackground from '@assets/images/footwearBackground.png';
import kidswear from '@assets/images/kidswear.jpg';
import logo from '@assets/images/logo.png';
import loyaltyCards from '@assets/images/loyaltyCards.png';
import menswear from '@assets/images/menswear.jpg';
import nibbetBackground from '@assets/images/nibbetBackground.png';
import patternBG from '@assets/images/patternBG.png';
import placeholder from '@assets/images/placeholder.png';
import placeholderTall from '@assets/images/placeholderTall.png';
import pushNotification from '@assets/images/pushNotification.png';
import womenswear from '@assets/images/womenswear.jpg';
import bagTab from '@assets/tab-icons/bag.png';
import bagSelected from '@assets/tab-icons/bagSelected.png';
import discover from '@assets/tab-icons/discover.png';
import discoverSelected from '@assets/tab-icons/discoverSelected.png';
import drawings from '@assets/tab-icons/drawings.png';
import drawingsSelected from '@assets/tab-icons/drawingsSelected.png';
import profile from '@assets/tab-icons/profile.png';
import profileSelected from '@assets/tab-icons/profileSelected.png';
import shop from '@assets/tab-icons/shop.png';
import shopSelected from '@assets/tab-icons/shopSelected.png';
import { selectImageDensity } from '@platform/layout/screenDensity';
import { brandLogos } from './brandLogos';
import { regionIcons } from './regionIcons';

const images = selectImageDensity({
  tabIcons: {
    discover,
    discoverSelected,
    shop,
    shopSelected,
    drawings,
    drawingsSelected,
    bag: bagTab,
    bagSelected,
    profile,
    profileSelected,
  },

  logo,
  corlaWhiteLogo,
  corlaBoxLogo,
  regionIcons,

  arrow,
  arrowDown,
  arrowLeft,
  arrowLeftWhite,
  arrowRight,
  arrowRightBold,
  iconArrow: arrowRight,
  storeArrow,

  check,
  clearIcon,
  close,
  whiteClose,
  filterWhite,
  minus,
  plus,
  remove,
  removeWhite,
  searchIcon,
  share,

  error,
  warning,
  whiteError,
  whiteCheck,
  whiteCheck2,
  greenCheckmark,
  activeStepper,
  activeStepperValidated,
  tooltip,
  loaderWhite,
  loaderBlack,
  lock,

  bag,
  box,
  heartBlack,
  easterEgg,
  easterEggInactive,
  ghostStar,
  applePay,
  payPal,
  faceID,
  touchID,

  imagePlaceholder2: placeholderTall,
  pdp: { placeholder, placeholder2: placeholder, playButton, pauseButton },
  drawing: {
    lock: drawingLock,
    question,
    remind,
    shoes: drawingShoes,
    phone: drawingPhone,
    shoe: drawingShoe,
    emptyFootwear,
  },
  myIcons: { patternBG, collaborationBadge },
  nibbetBackground,
  onboarding: {
    clothingLine: { menswear, womenswear, kidswear },
    appIcons,
    footwearBackground,
    loyaltyCards,
    pushNotification,
  },
});

/** The app's own images, by the area that shows them. */
export const assetsImages = {
  ...images,
  onboarding: {
    ...images.onboarding,
    // Created on first use: there are many, and the first screen has none of them.
    get brands() {
      return brandLogos;
    },
  },
};
