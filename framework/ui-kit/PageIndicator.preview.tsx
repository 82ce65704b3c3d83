import { PageIndicator } from './PageIndicator';
import { useBackground } from './previews/background';
import { ComponentPreview, Sample } from './previews/ComponentPreview';

export default () => (
  <ComponentPreview name="PageIndicator">
    <Indicators />
  </ComponentPreview>
);

function Indicators() {
  const { textColor, borderColor } = useBackground();
  const styleProps = {
    dotActiveStyle: { backgroundColor: textColor },
    dotStyle: { backgroundColor: borderColor },
  };
  return (
    <>
      <Sample name="The second of four pages">
        <PageIndicator currentIndex={1} itemsCount={4} {...styleProps} />
      </Sample>
      <Sample name="More dots than fit on a line">
        <PageIndicator currentIndex={12} itemsCount={18} {...styleProps} />
      </Sample>
    </>
  );
}
