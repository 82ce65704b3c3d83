import { useRef, useState } from 'react';
import { Image, ScrollView, View } from 'react-native';
import { BottomPanel } from '@/components/ui/BottomPanel/BottomPanel';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Divider } from '@/components/ui/Divider/Divider';
import { ErrorMessage } from '@/components/ui/ErrorMessage/ErrorMessage';
import { Text } from '@/components/ui/Text/Text';
import { logError } from '@/core/logging/console';
import { getFootwearSizeMessage } from '@/core/utilities/footwear';
import { i18n, keys } from '@/i18n/i18n';
import { DrawingLaunchedHeader } from '@/navigation/page/DrawingLaunchedHeader/DrawingLaunchedHeader';
import { getDrawingName, getDrawingPrice } from '@/screens/drawings/drawingFacts';
import { useDrawingGuide } from '@/screens/drawings/guide/useDrawingGuide';
import { DrawingQR } from '@/screens/drawings/winner/DrawingQR';
import { PickupInstructions } from '@/screens/drawings/winner/PickupInstructions';
import { PDPImages } from '@/screens/product/gallery/PDPImages';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import { AlsoLike } from './AlsoLike';
import { DrawingAccordion } from './accordion/DrawingAccordion';
import { useDrawingDetails } from './DrawingDetailsContext';
import { DrawingLaunchedEntered } from './entered/DrawingLaunchedEntered';
import { isPickup } from './entered/isPickup';
import { getEntryButton } from './entry/getEntryButton';
import { useDrawingEntry } from './entry/useDrawingEntry';
import { DrawingLaunchedProductInfo } from './info/DrawingLaunchedProductInfo';
import { type EntryMode, getPhase, type ShownDrawing } from './shownDrawing';

/** A drawing from its pictures to the button that enters it. */
export function DrawingLaunchedComponent({ drawing }: { drawing: ShownDrawing }) {
  const { styles } = useStyles(stylesFactory);
  const { showTerms } = useDrawingGuide();
  const scroll = useRef<ScrollView>(null);
  const [drawingType, setDrawingType] = useState<EntryMode>(
    drawing.availabilityType === 'IN_STORE' ? 'IN_STORE' : 'ONLINE',
  );
  const choice = useDrawingDetails();
  const { failure, handleEnterDrawing, isEntering, ...entry } = useDrawingEntry({
    drawing,
    drawingType,
    scrollToTop: () => scroll.current?.scrollTo({ animated: false, y: 0 }),
  });
  const { drawingEntry, isEntered } = entry;
  const button = getEntryButton({ ...choice, ...entry, drawingType, phase: getPhase(drawing) });
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content} ref={scroll}>
        <DrawingLaunchedHeader />
        {drawingEntry && isPickup(drawingEntry) && (
          <View style={styles.pickup}>
            <DrawingQR drawingEntry={drawingEntry} />
            <DrawingAccordion hideBorder startOpen title={i18n.string(keys.drawing.pickupInstructions)}>
              <PickupInstructions entry={drawingEntry} onShowTerms={showTerms} />
            </DrawingAccordion>
          </View>
        )}
        <PDPImages
          images={drawing.product.images?.map(({ src }) => ({ uri: src ?? undefined }))}
          showPagination
        />
        <Title drawing={drawing} />
        <DrawingLaunchedProductInfo
          drawing={drawing}
          drawingEntry={drawingEntry}
          drawingType={drawingType}
          handleSwitch={(isOn) => setDrawingType(isOn ? 'IN_STORE' : 'ONLINE')}
          isEntered={isEntered}
        />
        <Links />
        {drawingEntry && <DrawingLaunchedEntered drawing={drawing} drawingEntry={drawingEntry} />}
        <AlsoLike imageHeight={236} imageWidth={236} title={i18n.string(keys.pdp.youMayAlsoLike)} />
      </ScrollView>
      {button && (
        <BottomPanel>
          {failure && <ErrorMessage showMessage text={i18n.string(failure)} />}
          <CTAButton
            disabled={button.isDisabled}
            handleOnPress={handleEnterDrawing}
            loading={isEntering}
            text={i18n.string(button.label)}
          />
        </BottomPanel>
      )}
    </View>
  );
}

function Title({ drawing }: { drawing: ShownDrawing }) {
  const { styles } = useStyles(stylesFactory);
  const price = getDrawingPrice(drawing);
  const sizing = getFootwearSizeMessage(drawing.title, drawing.product.tags);
  return (
    <View style={styles.title}>
      <Text accessibilityRole="header" type="georgia-2xl">
        {getDrawingName(drawing)}
      </Text>
      {price?.value.gt(0) && <Text type="proxima-regular-md">{i18n.currency(price)}</Text>}
      {sizing && <Text type="proxima-regular-xs">{sizing}</Text>}
    </View>
  );
}

/** To what explains drawings. */
function Links() {
  const { styles } = useStyles(stylesFactory);
  const { showGuide, showTerms } = useDrawingGuide();
  return (
    <View style={styles.links}>
      <Image source={assetsImages.drawing.question} style={styles.question} />
      <Text
        accessibilityRole="link"
        onPress={() => void showGuide().catch(logError)}
        style={styles.link}
        type="proxima-2xs"
      >
        {i18n.string(keys.drawing.howItWorks)}
      </Text>
      <Divider style={styles.bar} />
      <Text accessibilityRole="link" onPress={showTerms} style={styles.link} type="proxima-2xs">
        {i18n.string(keys.drawing.tac)}
      </Text>
    </View>
  );
}

const stylesFactory = createStyles({
  screen: { flex: 1 },
  content: { paddingBottom: 24 },
  pickup: { paddingBottom: 24, paddingHorizontal: 20 },
  title: { gap: 8, paddingHorizontal: 20, paddingVertical: 24 },
  links: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'center',
    paddingVertical: 16,
  },
  link: { paddingVertical: 16 },
  question: { height: 14, width: 14 },
  bar: { height: 16, width: 1 },
});
