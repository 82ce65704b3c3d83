import { useState } from 'react';
import { View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Sheet } from '@/components/ui/Sheet';
import { Skeleton } from '@/components/ui/Skeleton';
import { TabBar } from '@/components/ui/TabBar';
import { Text } from '@/components/ui/Text/Text';
import { PreviewPage, Sample } from './PreviewPage';

const tile = [
  { height: 200, width: 200 },
  { height: 14, top: 216, width: 150 },
  { height: 12, top: 240, width: 80 },
];

export default function ScreensPreview() {
  const [isOpen, setOpen] = useState(false);
  const [tab, setTab] = useState<'live' | 'expired' | 'redeemed'>('live');
  return (
    <PreviewPage>
      <Sample name="Tabs">
        <TabBar
          activeTab={tab}
          changeTab={setTab}
          tabItems={[
            { tab: 'live', title: 'Live' },
            { tab: 'expired', title: '終了した抽選' },
            { tab: 'redeemed', title: 'Redeemed' },
          ]}
        />
      </Sample>
      <Sample name="Skeleton">
        <Skeleton bars={tile} />
      </Sample>
      <Sample name="Sheet">
        <CTAButton handleOnPress={() => setOpen(true)} text="Open" />
        <Sheet isOpen={isOpen} onClose={() => setOpen(false)} title="Sheet">
          <View style={{ gap: 12, padding: 20 }}>
            <Text type="georgia-lg">Item added to your bag</Text>
            <CTAButton handleOnPress={() => setOpen(false)} text="Close" />
          </View>
        </Sheet>
      </Sample>
    </PreviewPage>
  );
}
