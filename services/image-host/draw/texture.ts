import { group, line, repeat } from './shadedShape';
import { edgeColor } from './tone';

type Box = readonly [x: number, y: number, width: number, height: number];

const rows = ([x, y, width, height]: Box, gap: number) =>
  repeat(
    Math.ceil(height / gap),
    (row) => `M${x + (row % 2) * (gap / 2)} ${(y + row * gap).toFixed(1)}h${width}`,
  );

const columns = ([x, y, width, height]: Box, gap: number) =>
  repeat(Math.ceil(width / gap), (column) => `M${(x + column * gap).toFixed(1)} ${y}v${height}`);

const lines = (d: string, color: string, width: number, opacity: number, dashes = '') =>
  line(
    d,
    edgeColor(color, 0.6),
    width,
    `stroke-opacity="${opacity}"${dashes && ` stroke-dasharray="${dashes}"`}`,
  );

/** The textures of materials, drawn as dashed lines. A repeated tile would take ten times as long. */
export const texture = {
  mesh: (color: string, box: Box) => lines(rows(box, 8), color, 3, 0.3, '3 5'),
  rib: (color: string, box: Box) => lines(columns(box, 11), color, 3.4, 0.2),
  twill: (color: string, [x, y, width, height]: Box) =>
    group(
      `transform="rotate(28 ${x} ${y})"`,
      lines(columns([x, y - width / 2, width * 1.3, height * 1.5], 7), color, 1.6, 0.16),
    ),
  knit: (color: string, box: Box) => lines(columns(box, 10), color, 4, 0.16, '7 5'),
  fleece: (color: string, box: Box) => lines(rows(box, 13), color, 5, 0.1, '4 9 7 6 3 8'),
} as const;

export type Texture = keyof typeof texture;
