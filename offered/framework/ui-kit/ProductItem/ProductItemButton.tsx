import { Button, type ButtonProps } from '@offered/framework/ui-kit/Button/Button';
import type { ReactNode } from 'react';

export type ProductItemButtonProps = {
  /** The button is rendered only if both its text and its press handler are set. */
  buttonText?: string;
  onButtonPress?: ButtonProps['onPress'];
  buttonStyle?: ButtonProps['style'];
  buttonTextStyle?: ButtonProps['titleStyle'];
  buttonProps?: ButtonProps;
  renderButton?: () => ReactNode;
};

export function ProductItemButton({
  buttonProps,
  buttonStyle,
  buttonText,
  buttonTextStyle,
  onButtonPress,
  renderButton,
}: ProductItemButtonProps) {
  if (renderButton) return renderButton();
  return buttonText && onButtonPress ? (
    <Button
      full
      onPress={onButtonPress}
      style={[{ marginBottom: 10, marginTop: 7 }, buttonStyle]}
      title={buttonText}
      titleStyle={buttonTextStyle}
      {...buttonProps}
    />
  ) : null;
}
