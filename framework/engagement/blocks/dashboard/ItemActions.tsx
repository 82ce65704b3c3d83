import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { ColorScheme } from './colorScheme';
import type { DashboardItem, Fonts, ItemLabels } from './contents';
import type { Status } from './progress';

type ItemLink = { label: string; link?: string; tag: 'dashboard-booking' | 'dashboard-details' };

/** Returns the links of a dashboard item: the first is rendered as a button, the second as a text beside it. */
export function getItemLinks(item: DashboardItem, labels: ItemLabels, status: Status): ItemLink[] {
  const { doneLink, exploreLabel, exploreLink, hidesDetails, kind, link } = item;
  if (status === 'open') return [{ label: labels.startLabel, link, tag: 'dashboard-booking' }];
  const details: ItemLink = { label: labels.detailsLabel, link: doneLink, tag: 'dashboard-details' };
  const links: ItemLink[] =
    exploreLink && exploreLabel
      ? [{ label: exploreLabel, link: exploreLink, tag: 'dashboard-booking' }, details]
      : [details];
  if (!hidesDetails) return links;
  return kind === 'event' ? links.slice(0, 1) : [];
}

export type ItemHandlers = {
  dismiss: (item: DashboardItem) => void;
  follow: (link: ItemLink) => void;
  undo: (item: DashboardItem) => void;
};

type Props = ItemHandlers & {
  fonts?: Fonts;
  /** The shopper has dismissed the item. */
  isDismissed: boolean;
  item: DashboardItem;
  colorScheme: ColorScheme;
  status: Status;
  labels: ItemLabels;
};

/** The buttons of a dashboard item: start, show details, dismiss, or undo the dismissal. */
export function ItemActions(props: Props) {
  const { dismiss, follow, fonts, isDismissed, item, colorScheme, status, labels, undo } = props;
  const linkStyle = [{ color: colorScheme.link }, fonts?.semiBold];
  if (isDismissed) {
    return (
      <View style={styles.row}>
        <Text style={[styles.hidden, fonts?.regular]}>{labels.hiddenText}</Text>
        <TextButton label={labels.undoLabel} labelStyle={linkStyle} onPress={() => undo(item)} />
      </View>
    );
  }
  const [button, details] = getItemLinks(item, labels, status);
  return (
    <View style={styles.row}>
      {button && (
        <TextButton
          label={button.label}
          labelStyle={[{ color: colorScheme.button }, fonts?.semiBold]}
          onPress={() => follow(button)}
          style={styles.button}
        />
      )}
      {details && <TextButton label={details.label} labelStyle={linkStyle} onPress={() => follow(details)} />}
      {status === 'open' && labels.dismissLabel !== '' && (
        <TextButton label={labels.dismissLabel} labelStyle={linkStyle} onPress={() => dismiss(item)} />
      )}
    </View>
  );
}

type TextButtonProps = {
  label: string;
  labelStyle: StyleProp<TextStyle>;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

const TextButton = ({ label, labelStyle, onPress, style }: TextButtonProps) => (
  <Pressable accessibilityRole="button" activeOpacity={0.8} hitSlop={8} onPress={onPress} style={style}>
    <Text style={[styles.label, labelStyle]}>{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  label: { fontSize: 14 },
  button: {
    backgroundColor: '#fff',
    borderRadius: 4,
    boxShadow: '0 2px 12px #00000026',
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 12,
  },
  hidden: { flex: 1, fontSize: 14 },
  row: {
    alignItems: 'center',
    columnGap: 16,
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingBottom: 4,
    paddingTop: 14,
    rowGap: 8,
  },
});
