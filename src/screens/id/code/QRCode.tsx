import qrcode from 'qrcode-generator';
import { Path, Rect, Svg } from 'react-native-svg';

/** The margin that scanners need around a code, in squares of the code. */
const QUIET = 4;

/** One path for all dark squares: a drawing of thousands of pieces would keep the shopper waiting. */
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
  /** The width in points, with the margin that belongs to the code. */
  size: number;
  label?: string;
  /** Without the margin: the ground around it must be white, then, and as wide. */
  isBare?: boolean;
};

/** A QR code, black on white whatever the theme: scanners need it so. */
export function QRCode({ isBare = false, label, size, value }: Props) {
  const code = qrcode(0, 'M');
  code.addData(value);
  code.make();
  const margin = isBare ? 0 : QUIET;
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
