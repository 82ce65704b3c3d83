import { images } from '@framework/ui-kit/images/images';
import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { types } from '@framework/ui-kit/style/palette';
import { Text } from '@platform/media/text';
import { Accordion } from './Accordion';

export default () => (
  <KitPage name="Accordion">
    <Sections />
  </KitPage>
);

function Sections() {
  const { ink, line } = useBackground();
  const look = {
    arrowIconStyle: { tintColor: ink },
    content: (
      <Text style={[types.small, { color: ink }]}>
        A loose coat of boiled wool with a hood, two patch pockets and horn buttons. Dry clean only.
      </Text>
    ),
    contentStyle: { paddingBottom: 16 },
    plusMinusStyle: { color: ink },
    style: { borderColor: line },
    titleTextStyle: [types.regular, { color: ink }],
  };
  const icon = { height: 20, tintColor: ink, width: 12 };
  return (
    <>
      <Sample name="Plus and minus">
        <Accordion title="Product Details" {...look} />
        <Accordion state="open" title="お届けと返品について" {...look} />
        <Accordion
          state="open"
          title="Shipping, Returns and What to Do When the Parcel Has Not Arrived in Time"
          {...look}
        />
      </Sample>
      <Sample name="A turning arrow">
        <Accordion iconFormat="arrow" title="Pickup Instructions" {...look} />
      </Sample>
      <Sample name="An image of each state">
        <Accordion
          closedIconImage={images.arrow}
          closedIconStyle={icon}
          iconFormat="image"
          openIconImage={images.arrow}
          openIconStyle={[icon, { transform: [{ rotate: '90deg' }] }]}
          state="open"
          title="Materials"
          {...look}
        />
      </Sample>
    </>
  );
}
