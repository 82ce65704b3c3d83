import { StyleSheet } from 'react-native';
import { momentsQuery } from '@/backend/loyalty/queries/moments';
import { i18n, keys } from '@/i18n/i18n';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { ShowMoreList } from '@/screens/id/MemberPage/ShowMoreList';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { MomentCard } from './MomentCard';

/** All moments: places where members can check in for points. */
export default function Moments() {
  const { reload } = useDefinedPagedQuery(momentsQuery());
  return (
    <MemberPage onRefresh={() => reload()} title={i18n.string(keys.id_v2.loyalty.moments.title)}>
      <MomentList />
    </MemberPage>
  );
}

/** The moments by distance, the nearest first. */
export const MomentList = () => (
  <ShowMoreList query={useDefinedPagedQuery(momentsQuery())} style={styles.list}>
    {(moments) =>
      moments.map((moment) => <MomentCard height={240} key={moment.id} moment={moment} paused rounded />)
    }
  </ShowMoreList>
);

const styles = StyleSheet.create({ list: { gap: 10, paddingHorizontal: 20, paddingVertical: 20 } });
