import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { NestingButtons } from './NestingButtons';

export default () => (
  <ComponentPreview name="NestingButtons">
    <Buttons />
  </ComponentPreview>
);

const titles = ['Track Package', 'Return Items', '領収書を発行する', 'Write a Review', 'Buy Again'];

function Buttons() {
  const { palette } = useBackground();
  return (
    <>
      <Sample name="A few, inline">
        <NestingButtons
          buttonsProps={titles.slice(0, 3).map((title) => ({ light: true, palette, title }))}
          containerStyle={{ marginHorizontal: -5 }}
        />
      </Sample>
      <Sample name="More, in a sheet">
        <NestingButtons
          buttonsProps={titles.map((title) => ({ light: true, title }))}
          containerStyle={{ marginHorizontal: -5 }}
          modalContainerStyle={{ paddingHorizontal: 10 }}
          modalTitle="Your Order"
          showMoreButtonProps={{ light: true, palette }}
          showMoreTitle="Show All Options"
        />
      </Sample>
    </>
  );
}
