import { StyleSheet } from 'react-native';
import { momentsQuery } from '@/backend/loyalty/queries/moments';
import { MemberList } from '@/screens/id/home/MemberList';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { MomentCard } from './MomentCard';

/** All moments, nearest first. */
export const MomentsComponent = () => (
  <MemberList query={useDefinedPagedQuery(momentsQuery())} style={styles.list}>
    {(moments) =>
      moments.map((moment) => <MomentCard height={240} key={moment.id} moment={moment} paused rounded />)
    }
  </MemberList>
);

const styles = StyleSheet.create({ list: { gap: 10, paddingHorizontal: 20, paddingVertical: 20 } });
