import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { Breadcrumbs } from './Breadcrumbs';

export default () => (
  <KitPage name="Breadcrumbs">
    <Ways />
  </KitPage>
);

const onPress = () => undefined;

function Ways() {
  const { faint, ink, palette } = useBackground();
  const look = {
    separatorStyle: { color: faint },
    titleClickableStyle: { color: palette.primary },
    titleDisabledStyle: { color: ink },
  };
  return (
    <>
      <Sample name="To a category">
        <Breadcrumbs items={[{ title: 'Women', onPress }, { title: 'Knitwear' }]} {...look} />
      </Sample>
      <Sample name="A long way, with separators of its own">
        <Breadcrumbs
          items={[
            { title: 'ウィメンズ', onPress },
            { title: 'Outdoor', onPress },
            { title: 'Coats and Jackets', onPress },
            { title: 'Everything Warm That Is Made to Be Worn in the Rain' },
          ]}
          separator="/"
          showTrailingSeparator
          {...look}
        />
      </Sample>
    </>
  );
}
