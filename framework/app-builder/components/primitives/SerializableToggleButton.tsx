import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { ToggleButton } from '@framework/ui-kit/ToggleButton';
import type { ComponentProps } from 'react';
import type { CommonProps } from '../commonProps';

type Props = Pick<CommonProps, 'style'> & ComponentProps<typeof ToggleButton>;

const BaseSerializableToggleButton = ({ style, ...rest }: Props) => (
  <ToggleButton containerStyle={style} {...rest} />
);

export const SerializableToggleButton = bindComponent(BaseSerializableToggleButton, {
  disableAnimation: 'boolean',
  state: 'boolean',
});
