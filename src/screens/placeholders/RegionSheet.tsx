/*
 * Lists the regions that can be chosen, in the order in which `getRegionChoices` returns them, as
 * a modal sheet. A press resolves the modal with the region's `id`, while the title is only for
 * reading. `Region` awaits that result and does the actual change, so this sheet alters nothing by
 * itself.
 */
import { Pressable, View } from 'react-native';
import { ModalHeader } from '@/components/ui/ModalHeader/ModalHeader';
import { Text } from '@/components/ui/Text/Text';
import type { REGION } from '@/core/enums/regions';
import { i18n, keys } from '@/i18n/i18n';
import { type ModalControls, makeModal } from '@/navigation/modals';
import { getRegionChoices } from '@/screens/start/region/regionNames';
import { createStyles, useStyles } from '@/theme/styles';

/** Settles with the region that was pressed, or with nothing when it is closed. */
export const RegionSheet = makeModal(({ resolve }: ModalControls<REGION>) => {
  // The choices are fetched anew in each render rather than kept in state, so their `id` values
  // have to be unique and stable to serve as keys.
  const { styles } = useStyles(stylesFactory);
  return (
    <View style={styles.sheet}>
      <ModalHeader onClose={() => resolve()} title={i18n.string(keys.id.region.switchRegions)} />
      {getRegionChoices().map(({ id, title }) => (
        <Pressable accessibilityRole="button" key={id} onPress={() => resolve(id)} style={styles.choice}>
          <Text type="proxima-regular-md">{title}</Text>
        </Pressable>
      ))}
    </View>
  );
});

const stylesFactory = createStyles(({ separatorPrimary, systemBackgroundPrimary }) => ({
  sheet: { backgroundColor: systemBackgroundPrimary, flex: 1 },
  choice: { borderColor: separatorPrimary, borderTopWidth: 1, marginHorizontal: 24, paddingVertical: 18 },
}));
