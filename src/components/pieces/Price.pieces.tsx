import Big from 'big.js';
import { Price } from '@/components/ui/tkcomponents';
import { priceStyles } from '@/theme/fragments';
import { useStyles } from '@/theme/styles';
import { Piece, PiecesPage } from './PiecesPage';

const money = (value: number, currencyCode = 'USD') => ({ value: new Big(value), currencyCode });

export default () => (
  <PiecesPage>
    <Prices />
  </PiecesPage>
);

function Prices() {
  const { palette } = useStyles(() => ({}));
  const { originalPrice, price } = priceStyles(palette);
  const texts = {
    originalPriceStyle: originalPrice,
    priceStyle: price,
    salePriceStyle: { color: palette.textError },
  };
  return (
    <>
      <Piece name="Regular">
        <Price price={money(128)} {...texts} />
      </Piece>
      <Piece name="Reduced">
        <Price originalPrice={money(128)} price={money(89.5)} {...texts} />
      </Piece>
      <Piece name="Reduced, the former price first">
        <Price originalPrice={money(128)} originalPriceFirst price={money(89.5)} {...texts} />
      </Piece>
      <Piece name="Another currency">
        <Price originalPrice={money(19800, 'JPY')} price={money(12400, 'JPY')} {...texts} />
      </Piece>
      <Piece name="Free">
        <Price price={money(0)} {...texts} />
      </Piece>
    </>
  );
}
