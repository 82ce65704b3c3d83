import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { loyaltyCardsQuery } from '@/backend/loyalty/queries/offers';
import { oldCardOfferIdsQuery } from '@/backend/loyalty/tiers/queries';
import { readMetaobjects } from '@/commerce/storefront/readMetaobjects';
import { CloseIcon } from '@/components/ui/CloseIcon';
import { Divider } from '@/components/ui/Divider';
import { Pressable } from '@/components/ui/Pressable';
import { Sheet } from '@/components/ui/Sheet';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { HIT_SLOP } from '@/core/constants';
import { i18n, keys } from '@/i18n/i18n';
import { ListEnd } from '@/navigation/page/ListEnd';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { useFetchAllPages } from '@/state/query/useFetchAllPages';
import { createStyles, useStyles } from '@/theme/styles';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { getAvailableCards, type LoyaltyCardOption } from './cardOptions';
import { CARD_ASPECT_RATIO, getCardImage } from './cardSize';
import { ImageBackgroundOptional } from './ImageBackgroundOptional';

const { loyaltyCard } = keys.id_v2;

type SelectionProps = {
  /** The designs of the member's tiers. The sheet adds those from offers. */
  cards: readonly LoyaltyCardOption[];
  onClose: () => void;
  onConfirm: (card: LoyaltyCardOption) => void;
  selectedHandle?: string;
};

const SHEET_STYLE = { borderTopLeftRadius: 10, borderTopRightRadius: 10 };

/** A sheet to select the design of the member's card. */
export const LoyaltyCardSelectorModal = ({ isOpen, ...props }: SelectionProps & { isOpen: boolean }) => (
  <ThemeProvider themeName="light">
    <Sheet
      isOpen={isOpen}
      onClose={props.onClose}
      style={SHEET_STYLE}
      title={i18n.string(loyaltyCard.selectorHeader)}
    >
      <CardSelection {...props} />
    </Sheet>
  </ThemeProvider>
);

function useAvailableCards(tierCards: readonly LoyaltyCardOption[]) {
  const list = useDefinedPagedQuery(loyaltyCardsQuery());
  useFetchAllPages(list);
  const { data: oldCardOfferIds } = useDefinedPagedQuery(oldCardOfferIdsQuery());
  const offers = infiniteDataToData(list.data, getNodes) ?? [];
  const legacyIds = new Set(readMetaobjects<'offer_id'>(oldCardOfferIds).map(({ offer_id }) => offer_id));
  return { cards: getAvailableCards(offers, tierCards, legacyIds), list };
}

function CardSelection({ cards: tierCards, onClose, onConfirm, selectedHandle }: SelectionProps) {
  const { styles } = useStyles(stylesFactory);
  const { screenHeight, screenWidth } = useScreenDimensions();
  const { cards, list } = useAvailableCards(tierCards);
  const [selected, setSelected] = useState<string>();
  const currentHandle = selected ?? selectedHandle;

  const columns = cards.length > 4 ? 3 : 2;
  const width = (screenWidth - 2 * MARGIN - GAP * (columns - 1)) / columns;
  const confirm = () => {
    const card = cards.find(({ handle }) => handle === currentHandle);
    if (card) onConfirm(card);
    onClose();
  };
  const confirmLabel = i18n.string(loyaltyCard.confirmButton);
  return (
    <>
      <View style={styles.header}>
        <Text accessibilityRole="header" type="georgia-xs">
          {i18n.string(loyaltyCard.selectorHeader)}
        </Text>
        <Pressable
          accessibilityLabel={i18n.string(keys.accessibility.closeBtn)}
          accessibilityRole="imagebutton"
          hitSlop={HIT_SLOP}
          onPress={onClose}
        >
          <CloseIcon />
        </Pressable>
      </View>
      <Divider />
      <ScrollView showsVerticalScrollIndicator={false} style={{ maxHeight: screenHeight * 0.35 }}>
        <View accessibilityRole="radiogroup" style={styles.grid}>
          {cards.map((card) => (
            <CardTile
              card={card}
              isSelected={card.handle === currentHandle}
              key={card.handle}
              onPress={() => setSelected(card.handle)}
              width={width}
            />
          ))}
        </View>
        <ListEnd list={list} />
      </ScrollView>
      <Divider />
      <Pressable
        accessibilityLabel={confirmLabel}
        accessibilityRole="button"
        onPress={confirm}
        style={styles.confirm}
      >
        <Text color="white" letterSpacing={1.2} type="proxima-sm">
          {confirmLabel}
        </Text>
      </Pressable>
    </>
  );
}

type TileProps = { card: LoyaltyCardOption; isSelected: boolean; onPress: () => void; width: number };

function CardTile({ card, isSelected, onPress, width }: TileProps) {
  const { styles } = useStyles(stylesFactory);
  return (
    <Pressable
      accessibilityLabel={i18n.string(loyaltyCard.selectorHeader)}
      accessibilityRole="radio"
      aria-checked={isSelected}
      details={[card.name]}
      onPress={onPress}
      style={[styles.tile, { width }, isSelected && styles.selected]}
    >
      <ImageBackgroundOptional
        resizeMode="cover"
        source={card.backgroundUrl ? { uri: getCardImage(card.backgroundUrl, width) } : undefined}
        style={styles.image}
      />
    </Pressable>
  );
}

const MARGIN = 20;
const GAP = 12;

const stylesFactory = createStyles(({ black, darkBackground }) => ({
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: MARGIN,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, padding: MARGIN },
  tile: { borderColor: 'transparent', borderRadius: 10, borderWidth: 1, opacity: 0.5, padding: 3 },
  selected: { borderColor: black, opacity: 1 },
  image: {
    aspectRatio: CARD_ASPECT_RATIO,
    backgroundColor: darkBackground,
    borderRadius: 8,
    overflow: 'hidden',
  },
  confirm: {
    alignItems: 'center',
    backgroundColor: '#333333',
    borderRadius: 2,
    height: 41,
    justifyContent: 'center',
    margin: MARGIN,
  },
}));
