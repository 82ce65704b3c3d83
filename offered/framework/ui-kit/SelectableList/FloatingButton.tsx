import { Button, type ButtonProps } from '@offered/framework/ui-kit/Button/Button';

/** A button that floats over the end of a list. */
export const FloatingButton = ({ style, ...button }: ButtonProps) => (
  <Button size="large" style={[FLOATING, style]} {...button} />
);

const FLOATING = { bottom: 15, left: 20, position: 'absolute', right: 20, zIndex: 1 } as const;
