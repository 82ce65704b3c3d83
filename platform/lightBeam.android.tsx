import lightBeam from '@assets/images/lightBeam.png';
import { Image } from 'react-native';
import type { LightBeamProps } from './lightBeam.types';

/** Android has no gradients around a point: the beam is a picture, coloured here. */
export const LightBeam = ({ color, size }: LightBeamProps) => (
  <Image source={lightBeam} style={{ height: size, width: size }} tintColor={color} />
);
