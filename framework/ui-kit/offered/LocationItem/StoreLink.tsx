import { Button, type ButtonProps } from '@framework/ui-kit/Button/Button';
import { style as sheet } from './styles';

const AT_START = { justifyContent: 'flex-start' } as const;

/** The link below a store's details. */
export const StoreLink = ({ style, titleStyle, ...button }: ButtonProps) => (
  <Button
    hitSlop={10}
    link
    style={[sheet.linkButton, style]}
    titleStyle={[sheet.linkButtonText, titleStyle]}
    viewStyle={AT_START}
    {...button}
  />
);
