import type { ColorName } from './colors.data';
import type { FabricName } from './fabrics.data';

const everyday: readonly ColorName[] = ['White', 'Chalk', 'Black', 'Navy', 'Olive', 'Grey Marl', 'Clay', 'Steel', 'Sage', 'Graphite', 'Oat', 'Rust', 'Moss', 'Mustard', 'Sky', 'Burgundy', 'Pine', 'Lagoon'];
const hides: readonly ColorName[] = ['Black', 'Chestnut', 'Espresso', 'Tobacco', 'Burgundy', 'Camel', 'Ink', 'Chalk'];
const washes: readonly ColorName[] = ['Indigo', 'Ink', 'Black', 'Steel', 'Ecru', 'Stone'];
const soft: readonly ColorName[] = ['Oat', 'Camel', 'Chalk', 'Navy', 'Sage', 'Rose', 'Graphite', 'Butter', 'Plum', 'Mist', 'Rust', 'Lilac', 'Pine'];
const outdoors: readonly ColorName[] = ['Black', 'Olive', 'Cobalt', 'Mustard', 'Slate', 'Pine', 'Rust', 'Sand', 'Lagoon', 'Navy', 'Stone'];
const kiln: readonly ColorName[] = ['Chalk', 'Clay', 'Sage', 'Ink', 'Sand', 'Butter', 'Pine', 'Blush'];

/** The colours that suit a material. */
export const palettes: Readonly<Record<FabricName, readonly ColorName[]>> = {
  jersey: everyday,
  loopback: everyday,
  poplin: ['White', 'Sky', 'Butter', 'Blush', 'Navy', 'Ecru', 'Mint', 'Lilac'],
  linen: ['Ecru', 'Butter', 'Sand', 'Sage', 'Apricot', 'White', 'Sky', 'Olive', 'Coral'],
  merino: soft,
  wool: ['Camel', 'Graphite', 'Navy', 'Espresso', 'Oat', 'Black', 'Moss', 'Burgundy'],
  twill: ['Sand', 'Olive', 'Navy', 'Black', 'Tobacco', 'Ecru', 'Moss', 'Stone', 'Brick'],
  denim: washes,
  nylon: outdoors,
  down: outdoors,
  satin: ['Sage', 'Black', 'Blush', 'Burgundy', 'Butter', 'Lagoon', 'Plum', 'Chalk'],
  suede: ['Chalk', 'Sage', 'Sand', 'Steel', 'Black', 'Dove', 'Clay', 'Navy', 'Butter', 'Pine', 'Lilac', 'Grey Marl'],
  leather: hides,
  tumbled: ['White', 'Chalk', 'White', 'Black', 'Dove', 'Navy', 'Butter', 'Sky', 'Pine'],
  canvas: ['Ecru', 'Black', 'Navy', 'Olive', 'Brick', 'White', 'Mustard', 'Cobalt', 'Coral'],
  acetate: ['Black', 'Tobacco', 'Espresso', 'Butter', 'Burgundy', 'Pine'],
  stoneware: kiln,
  wax: ['Chalk', 'Ink', 'Sage', 'Clay', 'Butter', 'Plum'],
  steel: outdoors,
  paper: ['Rust', 'Ecru', 'Navy', 'Sage', 'Butter', 'Pine'],
};
