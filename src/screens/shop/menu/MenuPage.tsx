import type { ComponentProps, Ref } from 'react';
import type { ScrollView as ScrollViewType } from 'react-native';
import { Gap } from '@/components/ui/Gap';
import { ScrollView } from '@/components/ui/ScrollView/ScrollView';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { MenuItemsTree } from './MenuItemsTree';

type Props = ComponentProps<typeof MenuItemsTree> & { scrollRef?: Ref<ScrollViewType> };

const refresh = () => invalidateQueries(['shopify', 'collections'], ['shopify', 'menu']);

/** A scrollable menu with pull-to-refresh. */
export const MenuPage = ({ scrollRef, ...menu }: Props) => (
  <ScrollView onRefresh={refresh} ref={scrollRef} showsVerticalScrollIndicator={false}>
    <MenuItemsTree {...menu} />
    <Gap height={60} />
  </ScrollView>
);
