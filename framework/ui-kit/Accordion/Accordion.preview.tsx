import { Text } from '@platform/media/text';
import { images } from '../images/images';
import { useBackground } from '../previews/background';
import { ComponentPreview, Sample } from '../previews/ComponentPreview';
import { types } from '../style/palette';
import { Accordion } from './Accordion';

export default () => (
  <ComponentPreview name="Accordion">
    <Sections />
  </ComponentPreview>
);

function Sections() {
  const { textColor, borderColor } = useBackground();
  const styleProps = {
    arrowIconStyle: { tintColor: textColor },
    children: (
      <Text style={[types.small, { color: textColor }]}>
        A loose coat of boiled wool with a hood, two patch pockets and horn buttons. Dry clean only.
      </Text>
    ),
    contentStyle: { paddingBottom: 16 },
    plusMinusStyle: { color: textColor },
    style: { borderColor },
    titleTextStyle: [types.regular, { color: textColor }],
  };
  const icon = { height: 20, tintColor: textColor, width: 12 };
  return (
    <>
      <Sample name="Plus and minus">
        <Accordion title="Product Details" {...styleProps} />
        <Accordion state="open" title="お届けと返品について" {...styleProps} />
        <Accordion
          state="open"
          title="Shipping, Returns and What to Do When the Parcel Has Not Arrived in Time"
          {...styleProps}
        />
      </Sample>
      <Sample name="A turning arrow">
        <Accordion iconFormat="arrow" title="Pickup Instructions" {...styleProps} />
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
          {...styleProps}
        />
      </Sample>
    </>
  );
}
