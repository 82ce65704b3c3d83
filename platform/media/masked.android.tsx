import MaskedView from '@react-native-masked-view/masked-view';
import { StyleSheet } from 'react-native';
import { SvgXml } from 'react-native-svg';
import type { MaskedProps } from './masked.types';

export const Masked = ({ children, mask }: MaskedProps) => (
  <MaskedView
    maskElement={<SvgXml height="100%" width="100%" xml={mask} />}
    pointerEvents="none"
    style={StyleSheet.absoluteFill}
  >
    {children}
  </MaskedView>
);
