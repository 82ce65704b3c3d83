import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { withPlainCorners } from '@framework/guards/viewProps';
import { Text } from '@platform/media/text';
import type { TextProps } from 'react-native';
import { useAnchorRef } from '../anchors';
import type { CommonProps } from '../commonProps';

type Props = Omit<CommonProps, 'style'> & TextProps & { text?: string };

/** Renders the prop `text` and ignores its children. */
const BaseSerializableText = ({ children: _, style, text, ...more }: Props) => (
  <Text ref={useAnchorRef(more.nativeID)} style={withPlainCorners(style)} {...more}>
    {text}
  </Text>
);

export const SerializableText = bindComponent(BaseSerializableText, { text: ['text'] });
