import { useState } from 'react';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { i18n, keys } from '@/i18n/i18n';
import { AchievementsComponent } from '@/screens/id/Achievements/AchievementsComponent';
import { EarlyAccessLoyaltyComponent } from '@/screens/id/access/EarlyAccessLoyaltyComponent';
import { ExclusiveAccessLoyaltyComponent } from '@/screens/id/access/ExclusiveAccessLoyaltyComponent';
import { LoyaltyHistory } from '@/screens/id/history/LoyaltyHistory';
import { ID_SCREEN, ID_TAB } from '@/screens/id/home/IDContext';
import { LoyaltyComponent } from '@/screens/id/loyalty/LoyaltyComponent';
import { MomentsComponent } from '@/screens/id/Moments/MomentsComponent';
import { SettingsComponent } from '@/screens/id/settings/SettingsComponent';
import { IDScreenTitleBar } from '@/screens/id/titleBar/IDScreenTitleBar';
import { IDTabBar } from './IDTabBar';

const { achievements, earlyAccess, exclusiveAccess, moments } = keys.id_v2.loyalty;

const titles = {
  [ID_SCREEN.achievements]: achievements.title,
  [ID_SCREEN.earlyaccess]: earlyAccess.title,
  [ID_SCREEN.exclusiveaccess]: exclusiveAccess.title,
  [ID_SCREEN.moments]: moments.allMoments,
};

type Props = { activeScreen: ID_SCREEN; selectedIDTab: ID_TAB };

/** The bar between the member's card and the content: the tabs, or a list's title. */
export function IDPinnedBar({ activeScreen, ...tabs }: Props & { setSelectedIDTab: (tab: ID_TAB) => void }) {
  if (activeScreen === ID_SCREEN.loyalty) return <IDTabBar {...tabs} />;
  return <IDScreenTitleBar title={i18n.string(titles[activeScreen])} />;
}

/** The content below the member's card: a list, or the selected tab. */
export function IDContent({ activeScreen, selectedIDTab }: Props) {
  // The selected groups live here so that they survive closing a list.
  const [earlyGroup, setEarlyGroup] = useState<ACCESS_GROUP>(ACCESS_GROUP.Live);
  const [exclusiveGroup, setExclusiveGroup] = useState<ACCESS_GROUP>(ACCESS_GROUP.Live);
  switch (activeScreen) {
    case ID_SCREEN.achievements:
      return <AchievementsComponent />;
    case ID_SCREEN.earlyaccess:
      return <EarlyAccessLoyaltyComponent changeTab={setEarlyGroup} tab={earlyGroup} />;
    case ID_SCREEN.exclusiveaccess:
      return <ExclusiveAccessLoyaltyComponent changeTab={setExclusiveGroup} tab={exclusiveGroup} />;
    case ID_SCREEN.moments:
      return <MomentsComponent />;
  }
  if (selectedIDTab === ID_TAB.history) return <LoyaltyHistory />;
  return selectedIDTab === ID_TAB.settings ? <SettingsComponent /> : <LoyaltyComponent />;
}
