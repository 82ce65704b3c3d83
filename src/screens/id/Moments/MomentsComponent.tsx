import { StyleSheet } from 'react-native';
import { momentsQuery } from '@/backend/loyalty/queries/moments';
import { ShowMoreList } from '@/screens/id/MemberPage/ShowMoreList';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { MomentCard } from './MomentCard';

/** All moments, nearest first. */
export const MomentsComponent = () => (
  <ShowMoreList query={useDefinedPagedQuery(momentsQuery())} style={styles.list}>
    {(moments) =>
      moments.map((moment) => <MomentCard height={240} key={moment.id} moment={moment} paused rounded />)
    }
  </ShowMoreList>
);

const styles = StyleSheet.create({ list: { gap: 10, paddingHorizontal: 20, paddingVertical: 20 } });
