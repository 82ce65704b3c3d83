import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { Swatches } from './Swatches';

export default () => (
  <ComponentPreview name="Swatches">
    <Rows />
  </ComponentPreview>
);

const COLORS = [
  { name: 'Ivory', swatch: '#ffffff', value: 'ivory' },
  { name: 'Moss', swatch: '#6b7f4f', value: 'moss' },
  { available: false, name: 'Rust', swatch: '#b2532b', value: 'rust' },
  { name: 'Ink', swatch: '#1d2433', value: 'ink' },
];
const FABRICS = [
  ...['#d7dfe0', '#e6c9b8', '#9fb3c8', '#c9c2a5'].map((background) => ({
    swatch: sampleImage(background, { height: 100, width: 100 }),
    value: background,
  })),
  { swatch: { uri: '' }, value: 'Denim' },
];
const SIZES = [
  { value: 'XS' },
  { value: 'S' },
  { available: false, value: 'M' },
  { value: 'L' },
  { name: 'フリーサイズ', value: 'free' },
  { name: 'Extra Large, Tall', value: 'XLT' },
  { value: 'XXL' },
];

function Rows() {
  const { textColor } = useBackground();
  const text = { color: textColor };
  const selected = { borderColor: textColor };
  const styleProps = {
    labelTitleStyle: text,
    labelValueStyle: text,
    selectedColorContainerStyle: selected,
    selectedImageContainerStyle: selected,
    selectedTextContainerStyle: selected,
    textStyle: text,
  };
  return (
    <>
      <Sample name="Colors, one of them sold out">
        <Swatches defaultValue="moss" items={COLORS} label title="Color" {...styleProps} />
      </Sample>
      <Sample name="Images, one of them missing">
        <Swatches defaultValue="#e6c9b8" items={FABRICS} {...styleProps} />
      </Sample>
      <Sample name="Texts">
        <Swatches defaultValue="free" items={SIZES} label title="サイズ" {...styleProps} />
      </Sample>
      <Sample name="Collapsed, with the expand button at the end or below">
        <Swatches defaultValue="S" items={SIZES} maxSwatches={4} {...styleProps} />
        <Swatches items={COLORS} maxSwatches={3} {...styleProps} />
        <Swatches items={SIZES} maxSwatches={4} separateMoreButton {...styleProps} />
      </Sample>
    </>
  );
}
