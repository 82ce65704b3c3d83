import { StyleSheet, View, type ViewProps } from 'react-native';
import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { SilentVideo } from '@/components/ui/SilentVideo';
import { isVideo } from '@/core/utilities/urls';

type Props = ViewProps & {
  resizeMode?: 'contain' | 'cover';
  source?: { uri: string };
};

/** A view with an optional background: an image or a looping muted video, depending on the URL. */
export function ImageBackgroundOptional({ children, resizeMode, source, ...props }: Props) {
  return (
    <View {...props}>
      {source && isVideo(source.uri) && <SilentVideo source={source} style={StyleSheet.absoluteFill} />}
      {source && !isVideo(source.uri) && (
        <CorlaFastImage resizeMode={resizeMode} source={source} style={StyleSheet.absoluteFill} />
      )}
      {children}
    </View>
  );
}
