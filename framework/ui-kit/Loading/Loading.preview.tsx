import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { Loading } from './Loading';

export default () => (
  <KitPage name="Loading">
    <Sample name="Loading">
      <Loading />
    </Sample>
  </KitPage>
);
