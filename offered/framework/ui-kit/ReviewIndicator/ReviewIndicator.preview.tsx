import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { ReviewIndicator } from './ReviewIndicator';

export default () => (
  <ComponentPreview name="ReviewIndicator">
    <Ratings />
  </ComponentPreview>
);

function Ratings() {
  const { textColor, borderColor, palette } = useBackground();
  const styleProps = { emptyColor: borderColor, itemColor: textColor };
  return (
    <>
      <Sample name="0, 2.5, 3.2 and 5">
        {[0, 2.5, 3.2, 5].map((value) => (
          <ReviewIndicator key={value} value={value} {...styleProps} />
        ))}
      </Sample>
      <Sample name="With outlined empty stars">
        <ReviewIndicator emptyStar itemColor={textColor} emptyColor={textColor} value={3.5} />
      </Sample>
      <Sample name="Ten small stars, and larger ones in another color">
        <ReviewIndicator base={10} itemSize={14} value={7.5} {...styleProps} />
        <ReviewIndicator {...styleProps} itemColor={palette.accent} itemSize={32} value={3.5} />
      </Sample>
    </>
  );
}
