import { bind } from '@framework/app-builder/testing/bind';
import { type BilingualText, bilingual } from '@services/engagement/bilingual';
import { black, textStyles, white } from '@services/engagement/magazine/styles';
import { component } from '../component';
import {
  bilingualBound,
  buttonView,
  choice,
  choices,
  column,
  head,
  inBothLanguages,
  text,
} from './sharedComponents';

/* A published page with a size table for tops, in centimeters or inches. The shopper's own size is marked. */

/** The sizes in centimeters. */
const sizes = [
  { size: 'XS', chest: 86, length: 66, sleeve: 60 },
  { size: 'S', chest: 92, length: 68, sleeve: 61 },
  { size: 'M', chest: 98, length: 70, sleeve: 63 },
  { size: 'L', chest: 106, length: 72, sleeve: 64 },
  { size: 'XL', chest: 114, length: 74, sleeve: 65 },
  { size: 'XXL', chest: 122, length: 76, sleeve: 66 },
];

const inInches = (centimeters: number) => (Math.round((centimeters / 2.54) * 2) / 2).toFixed(1);

const rows = sizes.map(({ size, chest, length, sleeve }) => ({
  size,
  cm: { chest, length, sleeve },
  inches: { chest: inInches(chest), length: inInches(length), sleeve: inInches(sleeve) },
}));

/** The size in the member's profile. */
const MEMBER_SIZE = '$(LocalDynamicDataZone).apparelSize';
const isInInches = bind('{{ $(Form).values.unit | onError :"cm" | isEqualTo :"in" }}');
const isMemberSize = bind(`{{ ${MEMBER_SIZE} | isEqualTo :{{ $this.size }} }}`);
const hasMemberSize = bind(`{{ ${MEMBER_SIZE} | matches :/^(XS|S|M|L|XL|XXL)$/ }}`);

const rowStyle = { flexDirection: 'row', paddingHorizontal: 12, paddingVertical: 11 };
const cellStyle = { flex: 1, textAlign: 'right' };

const measurementCells = (unit: 'cm' | 'inches', color: string) =>
  ['chest', 'length', 'sleeve'].map((name) =>
    text(bind(`{{ $this.${unit}.${name} }}`), 'small', {
      [unit === 'inches' ? 'if' : 'else']: isInInches,
      style: { ...textStyles.small, ...cellStyle, color },
    }),
  );

const row = (condition: object, color: string, style: object) =>
  component(
    'SerializableView',
    { ...condition, style: { ...rowStyle, ...style } },
    text(bind('{{ $this.size }}'), 'link', { style: { ...textStyles.link, color, flex: 1 } }),
    ...measurementCells('cm', color),
    ...measurementCells('inches', color),
  );

const columnTitle = (label: BilingualText) =>
  text(label, 'small', { style: { ...textStyles.small, ...cellStyle } });

export const sizeTable = inBothLanguages(
  'size-table',
  head(
    bilingual('SIZES', 'サイズ'),
    bilingual('What we mean by M', '私たちの「M」について'),
    bilingual('Measured on somebody patient.', '気の長い人で、測りました。'),
  ),
  component(
    'LocalDynamicDataZone',
    { localDynamicDataKeys: ['apparelSize'] },
    component(
      'FormZone',
      { style: { gap: 12 } },
      choices(
        choice(
          'unit',
          'cm',
          bilingual('Centimetres', 'センチ'),
          bind('{{ $(Form).values.unit | onError :"cm" | isEqualTo :"cm" }}'),
        ),
        choice('unit', 'in', bilingual('Inches', 'インチ'), isInInches),
      ),
      column(
        { style: { gap: 0 } },
        component(
          'SerializableView',
          { style: rowStyle },
          component('SerializableView', { style: { flex: 1 } }),
          columnTitle(bilingual('Chest', '胸囲')),
          columnTitle(bilingual('Length', '着丈')),
          columnTitle(bilingual('Sleeve', '袖丈')),
        ),
        component(
          'SerializableRepeater',
          { data: rows, type: 'list' },
          row({ if: isMemberSize }, white, { backgroundColor: black }),
          row({ else: isMemberSize }, black, {}),
        ),
      ),
      column(
        // Reserves space for either text, because the member's size may load late.
        { style: { minHeight: 44 } },
        text(
          bilingualBound(
            `The dark row is yours: {{ ${MEMBER_SIZE} }}.`,
            `濃い行（{{ ${MEMBER_SIZE} }}）が、あなたのサイズです。`,
          ),
          'small',
          { if: hasMemberSize },
        ),
        component(
          'LinkOpacityTrigger',
          { else: hasMemberSize, href: '/account/my-preferences', style: { alignSelf: 'flex-start' } },
          buttonView(bilingual('Mark my size', '自分のサイズに印をつける'), 'plain'),
        ),
      ),
    ),
  ),
);
