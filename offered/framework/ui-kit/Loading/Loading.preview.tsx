import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { Loading } from './Loading';

export default () => (
  <ComponentPreview name="Loading">
    <Sample name="Loading">
      <Loading />
    </Sample>
  </ComponentPreview>
);
