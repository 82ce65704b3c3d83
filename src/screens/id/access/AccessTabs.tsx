import { StyleSheet } from 'react-native';
import { TabBar } from '@/components/ui/TabBar';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { i18n, keys } from '@/i18n/i18n';

/** The selected group of access offers. The parent holds the state. */
export type AccessTabsProps = { changeTab: (group: ACCESS_GROUP) => void; tab: ACCESS_GROUP };

const { tabs } = keys.id.loyalty.earlyAccess;

/** The tabs for open, expired and redeemed access offers. */
export function AccessTabs({ changeTab, tab }: AccessTabsProps) {
  return (
    <TabBar
      activeTab={tab}
      changeTab={changeTab}
      containerStyle={styles.tabs}
      inactiveTextStyle={styles.inactive}
      tabItems={[
        { tab: ACCESS_GROUP.Live, title: i18n.string(tabs.live) },
        { tab: ACCESS_GROUP.Expired, title: i18n.string(tabs.expired) },
        { tab: ACCESS_GROUP.Redeemed, title: i18n.string(tabs.redeemed) },
      ]}
      textStyle={styles.tab}
      textType="base-xl"
    />
  );
}

const styles = StyleSheet.create({
  tabs: { columnGap: 16 },
  tab: { letterSpacing: 1.5, textTransform: 'uppercase' },
  inactive: { opacity: 0.3 },
});
