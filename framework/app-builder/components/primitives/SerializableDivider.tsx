import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { extractHostStyles } from '@framework/ui-kit/style/extractStyles';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';

type Props = Pick<CommonProps, 'dataSet' | 'nativeID' | 'style'> & {
  /** "insetLeft" leaves a gap on the left of the line, "insetRight" on the right. */
  mode?: string;
  /** The width of the gap. */
  insetWidth?: ViewStyle['width'];
};

function BaseSerializableDivider({ dataSet, insetWidth, mode, nativeID, style }: Props) {
  const [, { backgroundColor, height }] = extractHostStyles(style);
  const view = { dataSet, nativeID };
  if (mode !== 'insetLeft' && mode !== 'insetRight') return <AnchorView {...view} style={style} />;
  return (
    <AnchorView {...view} style={[style, styles.row, mode === 'insetRight' && styles.reversed]}>
      <View style={{ height, width: insetWidth }} />
      <View style={[styles.line, { backgroundColor, height }]} />
    </AnchorView>
  );
}

export const SerializableDivider = bindComponent(BaseSerializableDivider, { mode: 'text' });

const styles = StyleSheet.create({
  line: { flexGrow: 1 },
  reversed: { flexDirection: 'row-reverse' },
  row: { backgroundColor: '#00000000', flexDirection: 'row', justifyContent: 'flex-start' },
});
