import { KitPage, Piece } from '@framework/ui-kit/pieces/KitPage';
import { Loading } from './Loading';

export default () => (
  <KitPage name="Loading">
    <Piece name="While somebody waits">
      <Loading />
    </Piece>
  </KitPage>
);
