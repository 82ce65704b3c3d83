import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { useNaturalSize } from '@offered/framework/ui-kit/useNaturalSize';
import { Text } from '@platform/media/text';
import { Image, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { SyndicationSource } from './ReviewRecord';
import { reviewItem as sharedStyles } from './styles';

type Props = {
  syndicationSource: SyndicationSource;
  rowStyle?: StyleProp<ViewStyle>;
  syndicatedLabelStyle?: StyleProp<TextStyle>;
};

/** Shows the name and logo of the site where a review was first posted. */
export function SyndicationIndicator({ rowStyle, syndicatedLabelStyle, syndicationSource }: Props) {
  const { LogoImageUrl: uri, Name: site = '' } = syndicationSource;
  const size = useNaturalSize(uri);
  return (
    <View style={[styles.row, rowStyle]}>
      <Image
        accessibilityLabel={`${site} logo`}
        resizeMode="contain"
        source={{ uri }}
        style={[styles.logo, size && { aspectRatio: size.width / size.height, width: size.width }]}
      />
      <Text style={[sharedStyles.syndicatedLabel, syndicatedLabelStyle]}>
        {kitI18n.string(translationKeys.tarvik.reviews.syndicatedLabel, { site })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', marginBottom: 20 },
  logo: { marginRight: 6, maxWidth: '100%' },
});
