import { types } from '@framework/ui-kit/style/palette';
import { Text } from '@platform/media/text';
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { weights } from '../style';

export type ProductItemTitleProps = {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  renderTitle?: () => ReactNode;
};

export function ProductItemTitle({ renderTitle, title, titleStyle }: ProductItemTitleProps) {
  if (renderTitle) return renderTitle();
  return title ? (
    <Text style={[types.regular, weights.medium, { marginBottom: 7 }, titleStyle]}>{title}</Text>
  ) : null;
}
