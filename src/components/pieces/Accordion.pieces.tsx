import { Text } from '@/components/ui/Text/Text';
import { getTypeStyle } from '@/components/ui/Text/textTypes';
import { usePalette } from '@/components/ui/Text/usePalette';
import { Accordion } from '@/components/ui/tkcomponents';
import { assetsImages } from '@/theme/images/assetsImages';
import { Piece, PiecesPage } from './PiecesPage';

export default () => (
  <PiecesPage>
    <Sections />
  </PiecesPage>
);

function Sections() {
  const { iconPrimary } = usePalette();
  const look = {
    arrowIconStyle: { tintColor: iconPrimary },
    content: (
      <Text type="georgia-md">
        A loose coat of boiled wool with a hood, two patch pockets and horn buttons. Dry clean only.
      </Text>
    ),
    contentStyle: { paddingBottom: 16 },
    plusMinusStyle: { color: iconPrimary },
    titleTextStyle: [getTypeStyle('proxima-medium-xs'), { color: iconPrimary }],
  };
  const icon = { height: 10, tintColor: iconPrimary };
  return (
    <>
      <Piece name="Plus and minus">
        <Accordion title="Product Details" {...look} />
        <Accordion state="open" title="お届けと返品について" {...look} />
        <Accordion
          state="open"
          title="Shipping, Returns and What to Do When the Parcel Has Not Arrived in Time"
          {...look}
        />
      </Piece>
      <Piece name="A turning arrow">
        <Accordion iconFormat="arrow" title="Pickup Instructions" {...look} />
      </Piece>
      <Piece name="An image of each state">
        <Accordion
          closedIconImage={assetsImages.arrowDown}
          closedIconStyle={icon}
          iconFormat="image"
          openIconImage={assetsImages.arrowDown}
          openIconStyle={[icon, { transform: [{ rotate: '180deg' }] }]}
          state="open"
          title="Materials"
          {...look}
        />
      </Piece>
    </>
  );
}
