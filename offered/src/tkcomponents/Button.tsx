import { Button as BaseButton, type ButtonProps } from '@offered/framework/ui-kit/Button/Button';
import { Loading } from '@/components/ui/Loading';

/** The UI kit's button with the app's spinner. */
export const Button = (props: ButtonProps) => <BaseButton {...props} Spinner={Loading} />;
