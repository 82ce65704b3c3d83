import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { Loading } from './Loading';

export default () => (
  <KitPage name="Loading">
    <Sample name="While somebody waits">
      <Loading />
    </Sample>
  </KitPage>
);
