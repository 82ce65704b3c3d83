import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { resolveBorderRadius } from '@framework/guards/viewProps';
import { Text } from '@platform/media/text';
import type { TextProps } from 'react-native';
import { useAnchorRef } from '../AnchorView';
import type { CommonProps } from '../commonProps';

type Props = Omit<CommonProps, 'style'> & TextProps & { text?: string };

/** Renders the prop `text` and ignores its children. */
const BaseSerializableText = ({ children: _, style, text, ...rest }: Props) => (
  <Text ref={useAnchorRef(rest.nativeID)} style={resolveBorderRadius(style)} {...rest}>
    {text}
  </Text>
);

export const SerializableText = bindComponent(BaseSerializableText, { text: 'text' });
