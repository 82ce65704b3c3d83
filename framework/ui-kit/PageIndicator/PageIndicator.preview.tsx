import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { PageIndicator } from './PageIndicator';

export default () => (
  <KitPage name="PageIndicator">
    <Indicators />
  </KitPage>
);

function Indicators() {
  const { ink, line } = useBackground();
  const look = { dotActiveStyle: { backgroundColor: ink }, dotStyle: { backgroundColor: line } };
  return (
    <>
      <Sample name="The second of four pages">
        <PageIndicator currentIndex={1} itemsCount={4} {...look} />
      </Sample>
      <Sample name="More than a line holds">
        <PageIndicator currentIndex={12} itemsCount={18} {...look} />
      </Sample>
    </>
  );
}
