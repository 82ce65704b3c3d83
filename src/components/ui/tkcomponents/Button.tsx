import { type ButtonProps, Button as KitButton } from '@framework/ui-kit/Button/Button';
import { Loading } from '@/components/ui/Loading/Loading';

/** The kit's button with the app's spinner. */
export const Button = (props: ButtonProps) => <KitButton {...props} Spinner={Loading} />;
