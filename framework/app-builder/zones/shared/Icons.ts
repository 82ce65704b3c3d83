import { images } from '@framework/ui-kit/images/images';
import { selectImageDensity } from '@platform/layout/screenDensity';
import remove from './icons/delete.png';
import filter from './icons/filter.png';

const { close, decrease, increase, payPalBlue } = images;

/** The images used by the components of pages. */
export const Icons = {
  close,
  decrease,
  increase,
  paypal: payPalBlue,
  ...selectImageDensity({ delete: remove, filter }),
};
