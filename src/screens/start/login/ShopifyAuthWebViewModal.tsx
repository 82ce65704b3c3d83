import { Image, View } from 'react-native';
import { Announcement } from '@/components/ui/Announcement';
import { IconButton } from '@/components/ui/IconButton';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import { loginPageQuery } from './loginPageQuery';
import { useLoginCallback } from './useLoginCallback';

/** The login page of the customer accounts. Closes automatically once the customer is signed in. */
export const ShopifyAuthWebViewModal = makeModal((modal: ModalControls<void>) => {
  const { palette, styles } = useStyles(stylesFactory);
  const { data: url, isError } = useDefinedQuery(loginPageQuery());
  const { isFinishing, ...webViewProps } = useLoginCallback(modal);
  return (
    <>
      <View style={styles.bar}>
        <IconButton label={i18n.string(keys.accessibility.closeBtn)} onPress={() => modal.reject()}>
          <Image source={assetsImages.close} style={styles.close} />
        </IconButton>
      </View>
      {url && !isFinishing ? <AppWebView {...webViewProps} url={url} isInModal /> : <LoadingScreen />}
      {isError && !url && (
        <Announcement style={styles.failure}>
          <Text color={palette.textSecondary} textAlign="center" type="base-sm">
            {i18n.string(keys.errors.unknown)}
          </Text>
        </Announcement>
      )}
    </>
  );
});

const stylesFactory = createStyles({
  bar: { alignItems: 'flex-end', padding: 20 },
  close: { height: 16, width: 16 },
  failure: { left: 40, position: 'absolute', right: 40, top: '55%' },
});
