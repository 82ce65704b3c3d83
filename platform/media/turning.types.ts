import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A view that turns clockwise, and stands still unless `isTurning`. Views with the same period turn in step. */
export type TurningProps = PropsWithChildren<{
  isTurning: boolean;
  /** The time of one turn. */
  periodMs: number;
  style?: StyleProp<ViewStyle>;
}>;
