import { Button, type ButtonProps } from '@offered/framework/ui-kit/Button/Button';
import { style as styles } from './styles';

const AT_START = { justifyContent: 'flex-start' } as const;

/** The link below a store's details. */
export const StoreLink = ({ style, titleStyle, ...button }: ButtonProps) => (
  <Button
    hitSlop={10}
    link
    style={[styles.linkButton, style]}
    titleStyle={[styles.linkButtonText, titleStyle]}
    viewStyle={AT_START}
    {...button}
  />
);
