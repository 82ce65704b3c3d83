import { ReadAfter, ScrolledReadingAnchor } from '@platform/layout/readingOrder';
import { useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import type { DrawingDetails } from '@/backend/drawings/requestDrawing';
import { BottomPanel } from '@/components/ui/BottomPanel';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Text } from '@/components/ui/Text/Text';
import { logError } from '@/core/logging/console';
import { getFootwearSizeMessage } from '@/core/utilities/footwear';
import { i18n, keys } from '@/i18n/i18n';
import { showModal } from '@/navigation/modals/showModal';
import { DrawingLaunchedHeader } from '@/navigation/page/DrawingLaunchedHeader';
import type { PartialDrawingEntry } from '@/records/loyalty/drawings';
import { getDrawingName, getSizePrice } from '@/screens/drawings/drawingFormatters';
import { type EntryMode, getEntryModes } from '@/screens/drawings/entryModes';
import { FTUEDrawingModal } from '@/screens/drawings/guide/FTUEDrawingModal';
import { GuideLinks } from '@/screens/drawings/guide/GuideLinks';
import { showTerms } from '@/screens/drawings/guide/showTerms';
import { useEntry } from '@/screens/drawings/useEntry';
import { DrawingQR, usePickupCode } from '@/screens/drawings/winner/DrawingQR';
import { isPickup } from '@/screens/drawings/winner/isPickup';
import { PickupInstructions } from '@/screens/drawings/winner/PickupInstructions';
import { YouMayAlsoLike } from '@/screens/drawings/YouMayAlsoLike';
import { PDPImages } from '@/screens/product/gallery/PDPImages';
import { assetsImages } from '@/theme/images/assetsImages';
import { DrawingAccordion } from './DrawingAccordion';
import { DrawingLaunchedEntered } from './DrawingLaunchedEntered';
import { useDrawingPhase } from './drawingPhase';
import { getEntryButton } from './entry/getEntryButton';
import { useEnterDrawing } from './entry/useEnterDrawing';
import { useEntrySelection } from './entrySelection';
import { DrawingLaunchedProductInfo } from './info/DrawingLaunchedProductInfo';

/** The content of a drawing's page, from its images to the button that enters it. */
export function DrawingLaunchedComponent({ drawing }: { drawing: DrawingDetails }) {
  const scroll = useRef<ScrollView>(null);
  const afterDetails = useRef<View>(null);
  const [preferredMode, setPreferredMode] = useState<EntryMode>('ONLINE');
  const modes = getEntryModes(drawing);
  const drawingType = modes.find((mode) => mode === preferredMode) ?? modes[0];
  const selection = useEntrySelection(drawing);
  const enter = useEnterDrawing({
    drawing,
    drawingType,
    scrollToTop: () => scroll.current?.scrollTo({ animated: false, y: 0 }),
    selection,
  });
  const drawingEntry = useEntry(drawing);
  const phase = useDrawingPhase(drawing);
  const button = getEntryButton({ ...selection, drawingEntry, drawingType, phase });
  const unavailableReason = phase === 'started' && !drawingEntry && getUnavailableReason(drawing);
  const buttonOrReason = unavailableReason ? (
    <Text textAlign="center" type="proxima-regular-sm">
      {i18n.string(unavailableReason)}
    </Text>
  ) : (
    button && <CTAButton {...enter} disabled={button.isDisabled} text={i18n.string(button.label)} />
  );
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content} ref={scroll}>
        <DrawingLaunchedHeader />
        {drawingEntry && isPickup(drawing, drawingEntry) && <Pickup entry={drawingEntry} />}
        <PDPImages images={drawing.product.images?.map(({ src }) => ({ uri: src ?? undefined }))} />
        <Title drawing={drawing} variantId={drawingEntry?.variant?.id ?? selection.selectedSize?.value} />
        <DrawingLaunchedProductInfo
          drawing={drawing}
          drawingEntry={drawingEntry}
          drawingType={drawingType}
          handleSwitch={(isOn) => setPreferredMode(isOn ? 'IN_STORE' : 'ONLINE')}
          isLocked={enter.loading}
          phase={phase}
          selection={selection}
        />
        <Links />
        {drawingEntry && (
          <DrawingLaunchedEntered drawing={drawing} drawingEntry={drawingEntry} phase={phase} />
        )}
        <ScrolledReadingAnchor ref={afterDetails}>{buttonOrReason}</ScrolledReadingAnchor>
        <YouMayAlsoLike title={i18n.string(keys.pdp.youMayAlsoLike)} />
      </ScrollView>
      {button && (
        <ReadAfter anchor={afterDetails}>
          <BottomPanel>{buttonOrReason}</BottomPanel>
        </ReadAfter>
      )}
    </View>
  );
}

/** Returns why a current drawing can't be entered in the app. */
function getUnavailableReason(drawing: DrawingDetails): string | undefined {
  if (!getEntryModes(drawing).length) return keys.drawing.unknownEntry;
  return drawing.product.variants.nodes.length ? undefined : keys.drawing.noSizes;
}

/** The code and the instructions for a winner who picks the product up in a store. */
function Pickup({ entry }: { entry: PartialDrawingEntry }) {
  const { code, hasCode } = usePickupCode(entry);
  return (
    <View style={styles.pickup}>
      {hasCode && <DrawingQR code={code} />}
      <DrawingAccordion hideBorder startOpen title={i18n.string(keys.drawing.pickupInstructions)}>
        <PickupInstructions entry={entry} hasCode={hasCode} onShowTerms={showTerms} />
      </DrawingAccordion>
    </View>
  );
}

function Title({ drawing, variantId }: { drawing: DrawingDetails; variantId?: string }) {
  const price = getSizePrice(drawing, variantId);
  const sizeMessage = getFootwearSizeMessage(drawing.title, drawing.product.tags);
  return (
    <View style={styles.title}>
      <Text accessibilityRole="header" type="georgia-2xl">
        {getDrawingName(drawing)}
      </Text>
      {price && <Text type="proxima-regular-md">{price}</Text>}
      {sizeMessage && <Text type="proxima-regular-xs">{sizeMessage}</Text>}
    </View>
  );
}

/** The links to the guide and to the terms of drawings. */
function Links() {
  return (
    <GuideLinks
      icon={<Image source={assetsImages.drawing.question} style={styles.question} />}
      links={[
        {
          onPress: () => void showModal(FTUEDrawingModal).catch(logError),
          text: i18n.string(keys.drawing.howItWorks),
        },
        { onPress: showTerms, text: i18n.string(keys.drawing.tac) },
      ]}
      style={styles.links}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: 24 },
  pickup: { paddingBottom: 24, paddingHorizontal: 20 },
  title: { gap: 8, paddingHorizontal: 20, paddingVertical: 24 },
  links: { marginHorizontal: 20, marginVertical: 16 },
  question: { height: 14, width: 14 },
});
