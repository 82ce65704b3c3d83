/*
 * Lays out a drawing as a column of sections, each shown only if its data, the phase and the way
 * of entering call for it. The way of entering and the selections belong to the caller: they come
 * in as props, and presses in the size row, the switch and the store list go back out through
 * `selection` and `handleSwitch`. The only state kept here is whether the size chart is open. Once
 * there is an entry, the controls for making one are gone and its pick-up instructions can appear
 * instead.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { DrawingDetails } from '@/backend/drawings/requestDrawing';
import { getTitle } from '@/commerce/products/lookUps';
import { Divider } from '@/components/ui/Divider';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useAppTimezone } from '@/core/dates/appTimezone';
import { REGION } from '@/core/enums/regions';
import { useLocale } from '@/core/locale/useLocale';
import { cleanText } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import { CorlaHtml } from '@/navigation/page/CorlaHtml/CorlaHtml';
import type { PartialDrawingEntry } from '@/records/loyalty/drawings';
import { formatDrawingTime } from '@/screens/drawings/drawingFormatters';
import type { EntryMode } from '@/screens/drawings/entryModes';
import { SizeChartWebviewModal } from '@/screens/product/sizes/SizeChartWebviewModal';
import { fonts } from '@/theme/fonts';
import { assetsImages } from '@/theme/images/assetsImages';
import { lightMode } from '@/theme/palettes';
import { DrawingAccordion } from '../DrawingAccordion';
import type { DrawingPhase } from '../drawingPhase';
import type { EntrySelection } from '../entrySelection';
import { DrawingTime } from './DrawingTime';
import { SizeRow } from './SizeRow';
import { StoreList } from './StoreList';
import { ToggleButton } from './ToggleButton';

/**
 * These are translation keys, not texts. Each goes through `i18n.string` during a render, so
 * loading the module doesn't settle the language.
 */
const strings = keys.drawing;

type Props = {
  drawing: DrawingDetails;
  /**
   * Both `null` and `undefined` count as no entry, which keeps the size row and the choice of
   * entry type available.
   */
  drawingEntry: PartialDrawingEntry | null | undefined;
  /** How the member enters: online or in a store. */
  drawingType: EntryMode | undefined;
  /** Called with `true` for an entry in a store. */
  handleSwitch: (isOn: boolean) => void;
  /** Whether an entry is in progress, during which the selections must not change. */
  isLocked: boolean;
  /**
   * Picks the start or the end as the time to show, and holds back the sizes and the stores until
   * it is `started`.
   */
  phase: DrawingPhase;
  /**
   * The size row and the store list read from it and write to it. A size or store that the drawing
   * no longer offers reads as `undefined`, so nothing appears selected then.
   */
  selection: EntrySelection;
};

/** The details of a drawing, and the selections for an entry: the size, and online or in a store. */
export function DrawingLaunchedProductInfo(props: Props) {
  // `handleSwitch` isn't taken out here, because it reaches the switch through the spread of
  // `props` at the end of the column.
  const { drawing, drawingEntry, drawingType, isLocked, phase, selection } = props;
  const { product } = drawing;
  // Only the second part of the title is used. If it is empty, its section is left out together
  // with the divider above it.
  const [, color] = getTitle(product.title);
  // Both `started` and `ended` show the end, and only `upcoming` shows the start. If the formatter
  // returns nothing, the time is left out with the divider below it, so that two dividers don't
  // meet.
  const time = formatDrawingTime(phase === 'upcoming' ? drawing.startAt : drawing.endAt, useAppTimezone());
  // The sizes wait until the way of entering is known: three variants with an `undefined` type
  // still give `false`. A product without variants gets no row either.
  const hasSizes = drawingType !== undefined && product.variants.nodes.length > 0;
  // Pick-up instructions need an in-store entry whose status isn't `WON`. The shipping text
  // depends on the online mode alone, so it shows before and after entering, and the size chart
  // shows in every phase that has a URL for it.
  return (
    <View style={styles.column}>
      {color !== '' && (
        <>
          <SectionDivider />
          <Text style={styles.color} type="proxima-2xs">
            {color}
          </Text>
        </>
      )}
      {phase === 'started' && !drawingEntry && hasSizes && (
        <>
          <SectionDivider />
          <SizeRow isLocked={isLocked} product={product} selection={selection} />
        </>
      )}
      <SectionDivider />
      {time && (
        <>
          <DrawingTime phase={phase} time={time} />
          <SectionDivider />
        </>
      )}
      {product.bodyHtml && (
        <DrawingAccordion startOpen title={i18n.string(strings.details)}>
          <CorlaHtml bodyStyle={BODY_STYLE} htmlString={product.bodyHtml} />
        </DrawingAccordion>
      )}
      {drawingEntry?.pickupInstructions && drawingEntry.status !== 'WON' && drawingType === 'IN_STORE' && (
        <DrawingAccordion
          hideBorder
          startOpen
          text={cleanText(drawingEntry.pickupInstructions)}
          title={i18n.string(strings.pickupInstructions)}
        />
      )}
      {drawing.sizeChartUrl && <SizeChart url={drawing.sizeChartUrl} />}
      {drawingType === 'ONLINE' && <Shipping />}
      {!drawingEntry && <EntryTypeSelection {...props} />}
    </View>
  );
}

const SectionDivider = () => <Divider color={lightMode.bordersSecondary} />;

/**
 * The modal stays mounted and follows `visible`. Its `onClose` resets the same state that turns
 * the arrow, so the arrow can't stay turned after the modal has closed.
 */
function SizeChart({ url }: { url: string }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Pressable accessibilityRole="button" onPress={() => setOpen(!isOpen)} style={styles.sizeInfo}>
        <Text type="proxima-bold-2xs">{i18n.string(keys.pdp.sizeInfo)}</Text>
        <Image source={assetsImages.iconArrow} style={[styles.arrow, isOpen && styles.down]} />
      </Pressable>
      <SectionDivider />
      <SizeChartWebviewModal onClose={() => setOpen(false)} url={url} visible={isOpen} />
    </>
  );
}

/**
 * Being a `Record`, it must cover each region, so a region added to the type doesn't compile here
 * until it has a text. Canada and Japan have their own texts and the others share one.
 */
const shippingDescriptions: Record<REGION, string> = {
  CA: strings.shippingDescCA,
  EU: strings.shippingDesc,
  GB: strings.shippingDesc,
  JP: strings.shippingDescJP,
  US: strings.shippingDesc,
};

function Shipping() {
  // Without a locale or a region, the text for `REGION.WW` is used.
  const shipping = shippingDescriptions[useLocale()?.region ?? REGION.WW];
  return (
    <DrawingAccordion
      hideBorder
      text={`${i18n.string(shipping)}\n\n${i18n.string(strings.returnsFinalDesc)}`}
      title={i18n.string(strings.shipping)}
    />
  );
}

/** Selects an entry online or in a store, and the store. */
function EntryTypeSelection({ drawing, drawingType, handleSwitch, isLocked, phase, selection }: Props) {
  // The two parts have separate conditions. The switch needs a `RETAIL` drawing but no particular
  // phase, while the stores need the in-store mode and a started drawing. Before the start of a
  // `RETAIL` drawing, a member can therefore switch to in-store and sees no stores yet.
  return (
    <>
      {drawing.availabilityType === 'RETAIL' && (
        <View style={styles.section}>
          <Text accessibilityRole="header" textAlign="center" type="proxima-bold-2xs">
            {i18n.string(strings.selectPickUpType)}
          </Text>
          <View style={styles.modes}>
            <Text style={styles.online} type="proxima-2xs">
              {i18n.string(strings.online)}
            </Text>
            <ToggleButton
              accessibilityLabel={i18n.string(strings.inStore)}
              disabled={isLocked}
              isOn={drawingType === 'IN_STORE'}
              onPress={handleSwitch}
            />
            <Text style={styles.inStore} type="proxima-2xs">
              {i18n.string(strings.inStore)}
            </Text>
          </View>
        </View>
      )}
      {drawingType === 'IN_STORE' && phase === 'started' && (
        <View style={styles.section}>
          <Text accessibilityRole="header" type="proxima-bold-2xs">
            {i18n.string(strings.findStore)}
          </Text>
          <StoreList isLocked={isLocked} selection={selection} stores={drawing.stores} />
        </View>
      )}
    </>
  );
}

/**
 * Kept outside the component, so that the HTML view gets the same object on each render. `as
 * const` keeps `'400'` a literal type instead of a plain `string`.
 */
const BODY_STYLE = {
  color: lightMode.textPrimary,
  fontFamily: fonts.primary,
  fontSize: 12,
  fontWeight: '400',
  letterSpacing: 0.5,
  lineHeight: 20.88,
  marginBottom: 10,
} as const;

/**
 * The two mode names have the same `flex`, so they take equal widths and the switch between them
 * stays centred, however long either translation is.
 */
const styles = StyleSheet.create({
  column: { paddingHorizontal: 20 },
  color: { lineHeight: 44 },
  sizeInfo: {
    alignItems: 'center',
    flexDirection: 'row',
    height: 44,
    justifyContent: 'space-between',
  },
  arrow: { height: 14, marginRight: 3.5, width: 7 },
  down: { transform: [{ rotate: '90deg' }] },
  section: { gap: 16, paddingTop: 24 },
  modes: { alignItems: 'center', flexDirection: 'row' },
  online: { flex: 1, textAlign: 'right' },
  inStore: { flex: 1 },
});
