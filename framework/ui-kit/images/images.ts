import { selectImageDensity } from '@platform/layout/screenDensity';
import arrow from './arrow.png';
import cart from './cart.png';
import check from './check.png';
import clear from './clear.png';
import close from './close.png';
import decrease from './decrease.png';
import error from './error.png';
import favorite from './favorite.png';
import favoriteFilled from './favoriteFilled.png';
import increase from './increase.png';
import payPalBlue from './payPalBlue.png';
import payPalWhite from './payPalWhite.png';
import search from './search.png';

/** The kit's own images, in the resolution of the screen. */
export const images = selectImageDensity({
  arrow,
  cart,
  check,
  clear,
  close,
  decrease,
  error,
  favorite,
  favoriteFilled,
  increase,
  payPalBlue,
  payPalWhite,
  search,
});
