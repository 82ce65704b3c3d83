import { iconsQuery } from '@/backend/loyalty/queries/offers';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { i18n, keys } from '@/i18n/i18n';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useDefinedPages } from '@/state/query/useDefinedPages';
import { MyIconsComponent } from './MyIconsComponent';

/** The pictures that the app may wear on the member's phone. */
export default function MyIcons() {
  const { data, isError, isLoading, reload } = useDefinedPages(iconsQuery());
  return (
    <MemberPage
      hasFailed={isError}
      isLoading={isLoading}
      onRefresh={() => reload()}
      onRetry={() => reload({ throwOnError: true })}
      sentryLabel={i18n.string(keys.screenIds.myIcons)}
      title={i18n.string(keys.screenTitles.myIcons)}
    >
      {data ? <MyIconsComponent /> : <LoadingScreen />}
    </MemberPage>
  );
}
