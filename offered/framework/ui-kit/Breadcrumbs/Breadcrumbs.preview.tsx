import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { Breadcrumbs } from './Breadcrumbs';

export default () => (
  <ComponentPreview name="Breadcrumbs">
    <Paths />
  </ComponentPreview>
);

const onPress = () => undefined;

function Paths() {
  const { mutedColor, textColor, palette } = useBackground();
  const styleProps = {
    separatorStyle: { color: mutedColor },
    titleClickableStyle: { color: palette.primary },
    titleDisabledStyle: { color: textColor },
  };
  return (
    <>
      <Sample name="To a category">
        <Breadcrumbs items={[{ title: 'Women', onPress }, { title: 'Knitwear' }]} {...styleProps} />
      </Sample>
      <Sample name="A long path, with custom separators">
        <Breadcrumbs
          items={[
            { title: 'ウィメンズ', onPress },
            { title: 'Outdoor', onPress },
            { title: 'Coats and Jackets', onPress },
            { title: 'Everything Warm That Is Made to Be Worn in the Rain' },
          ]}
          separator="/"
          showTrailingSeparator
          {...styleProps}
        />
      </Sample>
    </>
  );
}
