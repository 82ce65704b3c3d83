import lightBeam from '@assets/images/lightBeam.png';
import { Image } from 'react-native';
import type { LightBeamProps } from './lightBeam.types';

/** Drawn from a coloured picture, since Android has no conic gradients. */
export const LightBeam = ({ color, size }: LightBeamProps) => (
  <Image source={lightBeam} style={{ height: size, width: size }} tintColor={color} />
);
