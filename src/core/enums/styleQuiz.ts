import { createEnum, type ValueOf } from './createEnum';

export const CLOTHING_LINE = createEnum('womenswear', 'menswear', 'kidswear');
export type CLOTHING_LINE = ValueOf<typeof CLOTHING_LINE>;

export const TOP_SIZE = createEnum('XS', 'S', 'M', 'L', 'XL', 'XXL');
export type TOP_SIZE = ValueOf<typeof TOP_SIZE>;

export const BOTTOM_SIZE = createEnum('XS', 'S', 'M', 'L', 'XL', 'XXL');
export type BOTTOM_SIZE = ValueOf<typeof BOTTOM_SIZE>;

export const SHOES_SIZE = {
  _3_5: '3.5',
  _4: '4',
  _4_5: '4.5',
  _5: '5',
  _5_5: '5.5',
  _6: '6',
  _6_5: '6.5',
  _7: '7',
  _7_5: '7.5',
  _8: '8',
  _8_5: '8.5',
  _9: '9',
  _9_5: '9.5',
  _10: '10',
  _10_5: '10.5',
  _11: '11',
  _11_5: '11.5',
  _12: '12',
  _13: '13',
  _14: '14',
} as const;
export type SHOES_SIZE = ValueOf<typeof SHOES_SIZE>;
