import type { LightBeamProps } from './lightBeam.types';

export const LightBeam = ({ color, size }: LightBeamProps) => (
  <div
    style={{
      backgroundImage: `conic-gradient(from 90deg, transparent 58%, ${color} 66%, #FFFFFF1A 69%, transparent 74%)`,
      height: size,
      width: size,
    }}
  />
);
