import qrcode from 'qrcode-generator';
import { Path, Rect, Svg } from 'react-native-svg';

/** The quiet zone that scanners need around a code, in modules. */
const QUIET_ZONE = 4;

/** Returns a single path for all dark modules. Thousands of elements would render slowly. */
function getPath(code: ReturnType<typeof qrcode>): string {
  const size = code.getModuleCount();
  let path = '';
  for (let row = 0; row < size; row += 1) {
    for (let start = 0; start < size; start += 1) {
      if (!code.isDark(row, start)) continue;
      let end = start + 1;
      while (end < size && code.isDark(row, end)) end += 1;
      path += `M${start} ${row}h${end - start}v1H${start}z`;
      start = end;
    }
  }
  return path;
}

type Props = {
  value: string;
  /** The width in points, including the quiet zone. */
  size: number;
  label?: string;
  /** Omits the quiet zone. The code then needs a white margin of the same width. */
  omitsQuietZone?: boolean;
};

/** A QR code. Black on white in every theme, since scanners need it. */
export function QRCode({ omitsQuietZone = false, label, size, value }: Props) {
  const code = qrcode(0, 'M');
  code.addData(value);
  code.make();
  const margin = omitsQuietZone ? 0 : QUIET_ZONE;
  const count = code.getModuleCount() + 2 * margin;
  return (
    <Svg
      accessibilityLabel={label}
      accessibilityRole="image"
      height={size}
      viewBox={`${-margin} ${-margin} ${count} ${count}`}
      width={size}
    >
      <Rect fill="#FFFFFF" height={count} width={count} x={-margin} y={-margin} />
      <Path d={getPath(code)} fill="#000000" />
    </Svg>
  );
}
