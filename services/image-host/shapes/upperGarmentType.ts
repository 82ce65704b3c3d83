import type { Texture } from '../draw/texture';

export type UpperGarment = {
  sleeve: 'none' | 'short' | 'long';
  neck: 'crew' | 'vee' | 'mock' | 'collar' | 'camp' | 'hood' | 'stand' | 'lapel';
  front?: 'buttons' | 'placket' | 'zip' | 'halfZip';
  pocket?: 'chest' | 'kangaroo' | 'patch' | 'slant' | 'flap' | 'twoChest';
  /** Whether the cuffs and the hem are ribbed. */
  rib?: boolean;
  hemY: number;
  flare?: number;
  quilted?: boolean;
  cloth?: Texture;
};
