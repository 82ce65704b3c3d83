/*
 * Shows ActionBar on a kit page in two pieces: two buttons with the default separator, and three
 * with a narrower one.
 */
import { Button } from '@framework/ui-kit/Button/Button';
import { useGround } from '@framework/ui-kit/pieces/ground';
import { KitPage, Piece } from '@framework/ui-kit/pieces/KitPage';
import { ActionBar } from './ActionBar';

export default () => (
  <KitPage name="ActionBar">
    <Bars />
  </KitPage>
);

/**
 * A component of its own, so that useGround is called beneath KitPage and can reach what the page
 * provides to its children.
 */
function Bars() {
  const { palette } = useGround();
  return (
    <>
      <Piece name="Two of equal widths">
        <ActionBar>
          <Button light palette={palette} title="Cancel" />
          <Button palette={palette} title="Save Address" />
        </ActionBar>
      </Piece>
      <Piece name="Three, closer together">
        <ActionBar separatorWidth={5}>
          <Button light palette={palette} title="戻る" />
          <Button light palette={palette} title="Sort" />
          <Button light palette={palette} title="Filter" />
        </ActionBar>
      </Piece>
    </>
  );
}
