import { InSight } from '@framework/ui-kit/state/InSight';
import { use } from 'react';
import { Image, type ImageSourcePropType } from 'react-native';
import { Turning } from './Turning';

const TURN_MS = 1000;

/** An image that turns clockwise, once a second, for as long as it can be seen. */
export const TurningImage = ({ source }: { source: ImageSourcePropType }) => (
  <Turning isTurning={use(InSight)} periodMs={TURN_MS}>
    <Image source={source} testID="spinner" />
  </Turning>
);
