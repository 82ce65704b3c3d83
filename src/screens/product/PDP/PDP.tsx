import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { LoadError } from '@/navigation/page/LoadError/LoadError';
import { QueryContent } from '@/navigation/page/QueryContent';
import { useAnnouncedTitle } from '@/navigation/page/useAnnouncedTitle';
import type { ScreenParams } from '@/navigation/routes';
import { SignInPrompt } from '@/screens/id/SignInOrJoin';
import { fonts } from '@/theme/fonts';
import { PDPComponent } from './PDPComponent';
import { PDPGhost } from './PDPGhost';
import { PDPHeader } from './PDPHeader';
import { type PDPData, usePDP } from './usePDP';

/** Explains why there is no product to show: the shop doesn't have it, or doesn't show it to this customer. */
function MissingProductMessage({ requiresLogin, hasUsedAccess }: PDPData) {
  if (requiresLogin) {
    return (
      <View style={styles.invitation}>
        <SignInPrompt subtitle={i18n.string(keys.pdp.forMembers)} />
      </View>
    );
  }
  if (hasUsedAccess) {
    return (
      <Text style={styles.message} textAlign="center" type="georgia-md">
        {i18n.string(keys.pip.accessUsed)}
      </Text>
    );
  }
  return (
    <View style={styles.message}>
      <Text accessibilityRole="header" style={styles.title}>
        {i18n.string(keys.pdp.comingSoonText)}
      </Text>
      <Text textAlign="center" type="proxima-regular-xs">
        {i18n.string(keys.pdp.notAvailable2)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  invitation: { paddingHorizontal: 56, paddingVertical: 40 },
  message: { alignItems: 'center', paddingHorizontal: 40, rowGap: 12, paddingTop: 92 },
  title: { fontFamily: fonts.primary, fontSize: 22 },
});

/** The product page, available in every tab. */
export default function PDP({ params }: { params: ScreenParams<'PDP'> }) {
  const productId = String(params.productId ?? params.id ?? '');
  const data = usePDP(productId);
  const { isMatchingId, hasLoadingFailed, isVisible, product, productLoading, refetch } = data;
  const canShowProduct = product && isMatchingId && isVisible;
  useAnnouncedTitle(canShowProduct ? product.title : undefined);
  const emptyData = productLoading || hasLoadingFailed ? undefined : null;
  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <QueryContent
        empty={
          <NoProduct>
            <MissingProductMessage {...data} />
          </NoProduct>
        }
        failed={(retry) => (
          <>
            <PDPHeader />
            <LoadError hideHeader onRetryPress={retry} />
          </>
        )}
        loading={
          <NoProduct>
            <PDPGhost />
          </NoProduct>
        }
        query={{ data: canShowProduct ? product : emptyData, isError: hasLoadingFailed, refetch }}
      >
        {(loadedProduct) => (
          <PDPComponent
            categoryId={params.categoryId}
            key={productId}
            product={loadedProduct}
            productId={productId}
          />
        )}
      </QueryContent>
    </ScreenWrapper>
  );
}

const NoProduct = ({ children }: { children: ReactNode }) => (
  <>
    <PDPHeader />
    <ScrollView>{children}</ScrollView>
  </>
);
