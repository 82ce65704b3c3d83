import { View } from 'react-native';
import { DropdownHeader } from '@/components/ui/DropdownHeader/DropdownHeader';
import { ShareIcon } from '@/components/ui/ShareIcon';
import { Text } from '@/components/ui/Text/Text';
import { PreviewPage, Sample } from './PreviewPage';

const items = [
  'New Arrivals',
  'Outerwear',
  'コラボレーション',
  'Everything for a long weekend away from home by the sea',
].map((title) => ({ key: title, onPress: () => {}, title }));
const goBack = () => {};
const share = { rightActionAccessibilityLabel: 'Share Button', rightActionIcon: <ShareIcon /> };

export default () => (
  <PreviewPage>
    <Sample name="A title">
      <DropdownHeader onBackPress={goBack} title="Personal Details" />
    </Sample>
    <Sample name="A long title">
      <DropdownHeader
        onBackPress={goBack}
        title="Everything for a long weekend away from home by the sea"
        {...share}
      />
    </Sample>
    <Sample name="With a menu">
      <DropdownHeader items={items} onBackPress={goBack} title="Collections" {...share} />
    </Sample>
    <Sample name="With an open menu">
      <View>
        <DropdownHeader isDropdownExpanded items={items} onBackPress={goBack} title="Collections" />
        <Text style={{ height: 260 }}>The content below does not move.</Text>
      </View>
    </Sample>
  </PreviewPage>
);
