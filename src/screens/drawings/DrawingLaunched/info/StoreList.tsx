/*
 * Shows one of three things: a prompt that leads to the app settings, a message that there are no
 * stores, or the stores as a radio group. The permission is checked first, so a member without it
 * gets the prompt even if the list is empty. A press stores the whole option in the caller's
 * selection, which then marks its row.
 */
import { View } from 'react-native';
import type { DrawingDetails } from '@/backend/drawings/requestDrawing';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { addressToString } from '@/core/utilities/addresses';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { locationPermission, RESULTS } from '@/state/permissions/permissions';
import { usePermission } from '@/state/permissions/usePermission';
import { createStyles, useStyles } from '@/theme/styles';
import type { EntrySelection } from '../entrySelection';

type Props = Pick<DrawingDetails, 'stores'> & { isLocked: boolean; selection: EntrySelection };

/** The stores in which a drawing can be entered. Selecting one requires the location permission. */
export function StoreList({ isLocked, selection, stores }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { push } = useNavigator();
  const { selectedStore, setSelectedStore } = selection;
  const [permission] = usePermission(locationPermission);
  // `LOADING` gets past this check, as the prompt would otherwise show until the permission is
  // known. The stores are listed in the meantime, but their rows stay disabled until it is
  // `GRANTED`.
  if (permission !== RESULTS.GRANTED && permission !== RESULTS.LOADING) {
    return (
      <View style={styles.permissionPrompt}>
        <Text textAlign="center" type="proxima-regular-xs">
          {i18n.string(keys.permissions.enableLocationMessage)}
        </Text>
        <CTAButton
          handleOnPress={() => push('/account/app-settings')}
          text={i18n.string(keys.id.loyalty.qr.viewSettings)}
        />
      </View>
    );
  }
  // Drops edges without a node while mapping the others, so two edges of which one has a `null`
  // node give one option. A missing name becomes an empty string, which the rows below test for,
  // and missing stores or edges give an empty list.
  const storeOptions =
    stores?.edges?.flatMap(({ node }) =>
      node ? { id: node.id, name: node.name ?? '', value: addressToString(node.address) } : [],
    ) ?? [];
  // Also reached when there are edges but none of them has a node.
  if (!storeOptions.length) {
    return (
      <Text style={styles.emptyMessage} textAlign="center" type="proxima-regular-xs">
        {i18n.string(keys.drawing.noStores)}
      </Text>
    );
  }
  // A store without a name is labelled by its address. The address goes into `details` only if the
  // name is the label, so it isn't given twice.
  return (
    <View accessibilityRole="radiogroup">
      {storeOptions.map((option) => {
        // Compared by ID, because the options are rebuilt on each render and the selected one is
        // usually an older object.
        const isSelected = option.id === selectedStore?.id;
        return (
          <Pressable
            accessibilityLabel={option.name || option.value}
            accessibilityRole="radio"
            aria-checked={isSelected}
            details={[option.name && option.value]}
            disabled={isLocked || permission !== RESULTS.GRANTED}
            key={option.id}
            onPress={() => setSelectedStore(option)}
            style={styles.store}
          >
            <View style={styles.textContainer}>
              {option.name !== '' && <Text type="georgia-md">{option.name}</Text>}
              <Text type="proxima-regular-xs">{option.value}</Text>
            </View>
            <View style={styles.circle}>{isSelected && <View style={styles.dot} />}</View>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * Each row draws only its top border, so there is a line above the first store and none below the
 * last.
 */
const stylesFactory = createStyles(
  ({ bordersLight, iconPrimary, systemBackgroundPopover, systemBackgroundPrimary }) => ({
    permissionPrompt: { gap: 20, paddingVertical: 12 },
    emptyMessage: { paddingVertical: 12 },
    store: {
      alignItems: 'center',
      borderColor: bordersLight,
      borderTopWidth: 1,
      flexDirection: 'row',
      gap: 16,
      paddingVertical: 16,
    },
    textContainer: { flex: 1, gap: 6 },
    circle: {
      alignItems: 'center',
      backgroundColor: systemBackgroundPrimary,
      borderColor: systemBackgroundPopover,
      borderRadius: 15,
      borderWidth: 1.5,
      height: 30,
      justifyContent: 'center',
      width: 30,
    },
    dot: { backgroundColor: iconPrimary, borderRadius: 7, height: 13, width: 13 },
  }),
);
