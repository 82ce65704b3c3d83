import type { ShapeName } from '@services/image-host/shapes/shapes';
import type { ColorName } from './colors.data';

/** The products of the drawings store. */
export const drawingRows: readonly (readonly [
  brandIndex: number,
  style: string,
  shape: ShapeName,
  color: ColorName,
  dollars: number,
])[] = [
  [3, 'Halden Runner First Light', 'runner', 'Apricot', 180],
  [3, 'Halden Runner Last Light', 'runner', 'Plum', 180],
  [18, 'Court Low Nº 9', 'court', 'Chalk', 210],
  [27, 'Kiln High Artist Proof', 'highTop', 'Clay', 160],
  [27, 'Kiln High Second Firing', 'highTop', 'Pine', 160],
  [41, 'Stratus Runner Overcast', 'runner', 'Mist', 195],
  [41, 'Stratus Runner Clearing', 'runner', 'Cobalt', 195],
  [56, 'Esker Chelsea Boot 1 of 300', 'boot', 'Tobacco', 390],
  [64, 'Vesper Bomber Night Shift', 'bomber', 'Ink', 420],
  [72, 'Weaver Court Low Loom', 'court', 'Butter', 185],
  [88, 'Noor Runner Lantern', 'runner', 'Mustard', 200],
  [93, 'Fjord Clog Driftwood', 'clog', 'Sand', 175],
  [12, 'Caravel Tote Nº 1', 'tote', 'Clay', 240],
];
