import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { types } from '@framework/ui-kit/style/palette';
import { MoreText } from './MoreText';

export default () => (
  <ComponentPreview name="MoreText">
    <Samples />
  </ComponentPreview>
);

const ENGLISH =
  'Woven from long linen fibres that soften with every wash. It wears cool in summer and layers well in winter. Cut a little wider than the last one.';
const JAPANESE =
  '洗うたびにやわらかくなる、長い繊維のリネンで織りました。夏は涼しく、冬は重ね着にも向いています。前回より少しゆったりとした仕立てです。';

function Samples() {
  const { textColor, palette } = useBackground();
  const styleProps = {
    textMoreLessStyle: [types.small, { color: palette.primary, marginTop: 5 }],
    textStyle: [types.small, { color: textColor }],
  };
  return (
    <>
      <Sample name="The link below">
        <MoreText numberOfCharacters={80} text={ENGLISH} {...styleProps} />
      </Sample>
      <Sample name="The link at the end">
        <MoreText
          format="inward"
          numberOfCharacters={40}
          text={JAPANESE}
          textMore="続きを読む"
          {...styleProps}
        />
      </Sample>
      <Sample name="Short enough">
        <MoreText numberOfCharacters={400} text={ENGLISH} {...styleProps} />
      </Sample>
    </>
  );
}
