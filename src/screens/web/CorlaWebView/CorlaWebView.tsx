import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/ui/Loading';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import type { ScreenParams } from '@/navigation/routes';
import { getWebPageLabel } from '@/navigation/screenTitles';
import { createStyles, useStyles } from '@/theme/styles';
import { CorlaWebViewComponent } from './CorlaWebViewComponent';

/** The screen of one of the retailer's own pages. */
export default function CorlaWebView({
  params: { type, queries },
}: {
  params: ScreenParams<'CorlaWebView'>;
}) {
  const [isLoading, setLoading] = useState(false);
  if (!type) return null;
  return (
    <ScreenWrapper scroll={false} sentryLabel={getWebPageLabel(type)} showTopDivider>
      <CorlaWebViewComponent
        handleLoadEnd={() => setLoading(false)}
        handleLoadStart={() => setLoading(true)}
        queries={queries}
        type={type}
      />
      {isLoading && <LoadingOverlay />}
    </ScreenWrapper>
  );
}

function LoadingOverlay() {
  const { styles } = useStyles(stylesFactory);
  return (
    <View style={[StyleSheet.absoluteFill, styles.overlay]}>
      <Loading />
    </View>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  overlay: { alignItems: 'center', backgroundColor: systemBackgroundPrimary, justifyContent: 'center' },
}));
