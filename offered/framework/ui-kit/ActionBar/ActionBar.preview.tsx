import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { Button } from '@offered/framework/ui-kit/Button/Button';
import { ActionBar } from './ActionBar';

export default () => (
  <ComponentPreview name="ActionBar">
    <Bars />
  </ComponentPreview>
);

function Bars() {
  const { palette } = useBackground();
  return (
    <>
      <Sample name="Two of equal widths">
        <ActionBar>
          <Button light palette={palette} title="Cancel" />
          <Button palette={palette} title="Save Address" />
        </ActionBar>
      </Sample>
      <Sample name="Three, closer together">
        <ActionBar separatorWidth={5}>
          <Button light palette={palette} title="戻る" />
          <Button light palette={palette} title="Sort" />
          <Button light palette={palette} title="Filter" />
        </ActionBar>
      </Sample>
    </>
  );
}
