import { use } from 'react';
import { StyleSheet } from 'react-native';
import { Announcement } from '@/components/ui/Announcement';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { i18n, keys } from '@/i18n/i18n';
import { useRouteParams } from '@/navigation/navigator/useRouteParams';
import { SignInPrompt } from '@/screens/id/SignInOrJoin';
import { PIPDataContext } from './PIPDataContext';

/** The height of the tab bar, the title and the filters. */
const BARS_HEIGHT = 240;

/** The message on a page without products. */
export function PIPNoResults() {
  const { visibleHeight } = useScreenDimensions();
  const { keyword } = useRouteParams();
  const { productIndex } = use(PIPDataContext);
  if (productIndex?.requiresLogin) {
    return (
      <Announcement style={styles.invitation}>
        <SignInPrompt subtitle={i18n.string(keys.pip.forMembers)} />
      </Announcement>
    );
  }
  const accessMessage =
    (productIndex?.lacksAccess && keys.pip.accessComing) ||
    (productIndex?.hasUsedAccess && keys.pip.accessUsed);
  return (
    <Announcement style={[styles.block, { minHeight: visibleHeight - BARS_HEIGHT }]}>
      {accessMessage ? (
        <Text lineHeight={24} textAlign="center" type="georgia-md">
          {i18n.string(accessMessage)}
        </Text>
      ) : (
        <Text textAlign="center" type="georgia-2xl">
          {keyword
            ? i18n.string(keys.pip.noResultsFor, { keyword: String(keyword) })
            : i18n.string(keys.pip.noResults)}
        </Text>
      )}
    </Announcement>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: 20, paddingTop: 40 },
  invitation: { paddingHorizontal: 56, paddingVertical: 40 },
});
