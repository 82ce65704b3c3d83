import { iconsQuery } from '@/backend/loyalty/queries/offers';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent/QueryContent';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { MyIconsComponent } from './MyIconsComponent';

/** Lets members change the app's icon on the home screen. */
export default function MyIcons() {
  const icons = useDefinedPagedQuery(iconsQuery());
  return (
    <MemberPage onRefresh={() => icons.reload()} title={i18n.string(keys.screenTitles.myIcons)}>
      <QueryContent query={icons}>{() => <MyIconsComponent />}</QueryContent>
    </MemberPage>
  );
}
