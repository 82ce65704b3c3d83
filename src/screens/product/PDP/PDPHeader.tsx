import { shareText } from '@platform/device/share';
import { StyleSheet, View } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { getTitle } from '@/commerce/products/lookUps';
import { LeftCaretIcon } from '@/components/ui/CaretIcons';
import { IconButton } from '@/components/ui/IconButton';
import { PressableText } from '@/components/ui/PressableText';
import { attempt } from '@/core/utilities/attempt';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { usePalette } from '@/theme/styles';

const ShareIcon = () => (
  <Svg fill="none" height={18} viewBox="0 0 14 18" width={18}>
    <Path
      d="M4.500 7H1v10h12V7H9.500M7 11.500V1.200M3.800 4.300 7 1.100l3.200 3.200"
      stroke="#000000"
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

type Props = {
  /** The URL of the web page to share. Without it there is no share button. */
  link?: string;
  handleTitlePress?: () => void;
  product?: Pick<CorlaProduct, 'title'>;
};

/** The header of a product page: a back button, the product's name and a share button. */
export function PDPHeader({ handleTitlePress, link, product }: Props) {
  const { iconPrimary } = usePalette();
  const { pop } = useNavigator();
  return (
    <View style={styles.row}>
      <View style={styles.slot}>
        <IconButton label={i18n.string(keys.accessibility.goBackBtn)} onPress={pop}>
          <LeftCaretIcon color={iconPrimary} height={15} width={15} />
        </IconButton>
      </View>
      {product && (
        <PressableText
          accessibilityLabel={product.title}
          containerStyle={styles.title}
          numberOfLines={1}
          onPress={handleTitlePress}
          textAlign="center"
          type="proxima-2xs"
        >
          {getTitle(product.title)[0]}
        </PressableText>
      )}
      <View style={[styles.slot, styles.end]}>
        {link ? (
          <IconButton
            label={i18n.string(keys.accessibility.shareBtn)}
            onPress={() => attempt(() => shareText(link))}
          >
            <ShareIcon />
          </IconButton>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    height: 38,
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  slot: { alignItems: 'flex-start', width: 40 },
  end: { alignItems: 'flex-end' },
  title: { flex: 1 },
});
