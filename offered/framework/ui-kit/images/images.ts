import { images as kitImages } from '@framework/ui-kit/images/images';
import { selectImageDensity } from '@platform/layout/screenDensity';
import cart from './cart.png';
import clear from './clear.png';
import decrease from './decrease.png';
import error from './error.png';
import favorite from './favorite.png';
import favoriteFilled from './favoriteFilled.png';
import increase from './increase.png';
import payPalBlue from './payPalBlue.png';
import payPalWhite from './payPalWhite.png';
import search from './search.png';

/** All images of the kit, in the resolution of the screen. */
export const images = {
  ...kitImages,
  ...selectImageDensity({
    cart,
    clear,
    decrease,
    error,
    favorite,
    favoriteFilled,
    increase,
    payPalBlue,
    payPalWhite,
    search,
  }),
};
