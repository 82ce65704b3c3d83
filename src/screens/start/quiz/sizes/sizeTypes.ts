import { env } from '@framework/env/env';
import { BOTTOM_SIZE, SHOES_SIZE, TOP_SIZE } from '@/core/enums/styleQuiz';
import { keys } from '@/i18n/i18n';

const { welcome } = keys;

/** The types of sizes in the quiz. All regions use the size charts of the US website. */
export const sizeTypes = [
  {
    answerKey: 'topSize',
    title: welcome.tops,
    description: welcome.topsDescription,
    label: welcome.usSizeLabel,
    sizes: Object.values(TOP_SIZE),
    chartUrl: `${env.corla.baseUrl.US}/pages/size-conversion-tops`,
  },
  {
    answerKey: 'bottomSize',
    title: welcome.bottoms,
    description: welcome.bottomsDescription,
    label: welcome.usSizeLabel,
    sizes: Object.values(BOTTOM_SIZE),
    chartUrl: `${env.corla.baseUrl.US}/pages/size-conversion-bottoms`,
  },
  {
    answerKey: 'shoesSize',
    title: welcome.footwear,
    description: welcome.footwearDescription,
    label: welcome.usMensSizeLabel,
    sizes: Object.values(SHOES_SIZE),
    chartUrl: `${env.corla.baseUrl.US}/pages/size-conversion-footwear`,
  },
] as const;

export type SizeType = (typeof sizeTypes)[number];
