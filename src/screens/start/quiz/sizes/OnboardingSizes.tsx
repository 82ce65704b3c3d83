import { useState } from 'react';
import { View } from 'react-native';
import { DownCaretIcon2 } from '@/components/ui/CaretIcons';
import { Divider } from '@/components/ui/Divider';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { SizeChartWebviewModal } from '@/screens/product/sizes/SizeChartWebviewModal';
import { createStyles, useStyles } from '@/theme/styles';
import { StepTitle } from '../StepTitle';
import type { QuizStepProps } from '../useStyleQuiz';
import { OnboardingSizeSelectorModal } from './OnboardingSizeSelectorModal';
import { type SizeType, sizeTypes } from './sizeTypes';

/** The size step of the style quiz. */
export function OnboardingSizes({ isScreen, quiz: { change, choices } }: QuizStepProps) {
  // Persists while the sheet closes, so that the content doesn't disappear before the sheet.
  const [type, setType] = useState<SizeType>(sizeTypes[0]);
  const [openSheet, setOpenSheet] = useState<'chart' | 'sizes'>();

  return (
    <View>
      <StepTitle
        hint={keys.welcome.selectOnlyOne}
        isScreen={isScreen}
        title={keys.welcome.sizePreferencesTitle}
      />
      {sizeTypes.map((entry) => (
        <SizeSection
          key={entry.answerKey}
          onPress={() => {
            setType(entry);
            setOpenSheet('sizes');
          }}
          size={choices[entry.answerKey]}
          type={entry}
        />
      ))}
      <OnboardingSizeSelectorModal
        activeValue={choices[type.answerKey]}
        onClose={() => setOpenSheet(undefined)}
        onOpenGuide={() => setOpenSheet('chart')}
        onSelectSize={(size) => change({ [type.answerKey]: size })}
        type={type}
        visible={openSheet === 'sizes'}
      />
      {openSheet === 'chart' && (
        <SizeChartWebviewModal onClose={() => setOpenSheet('sizes')} url={type.chartUrl} visible />
      )}
    </View>
  );
}

type SectionProps = { onPress: () => void; size?: string; type: SizeType };

function SizeSection({ onPress, size, type: { description, title } }: SectionProps) {
  const { styles } = useStyles(stylesFactory);
  const name = i18n.string(title);
  const value = size && `${i18n.string(keys.welcome.usLabel)} ${size}`;
  return (
    <View style={styles.section}>
      <View style={styles.row}>
        <Text style={styles.name} type="georgia-md">
          {name}
        </Text>
        <Pressable
          accessibilityLabel={`${name} ${i18n.string(keys.welcome.selectSize)}`}
          accessibilityRole="button"
          details={[value]}
          onPress={onPress}
          style={[styles.button, !size && styles.empty]}
        >
          <Text style={styles.size} textAlign="center" type="proxima-2xs">
            {value ?? i18n.string(keys.welcome.selectSize)}
          </Text>
          <DownCaretIcon2 />
        </Pressable>
      </View>
      <Text style={styles.description} type="proxima-regular-xs">
        {i18n.string(description)}
      </Text>
      <Divider />
    </View>
  );
}

const stylesFactory = createStyles(({ iconPrimary }) => ({
  section: { gap: 12, marginBottom: 24 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  name: { flexGrow: 1 },
  button: {
    alignItems: 'center',
    borderColor: iconPrimary,
    borderWidth: 1,
    flexDirection: 'row',
    // On narrow phones, the name needs some of the width.
    flexShrink: 1,
    height: 42,
    maxWidth: '70%',
    paddingHorizontal: 12,
    width: 215,
  },
  empty: { opacity: 0.25 },
  size: { flex: 1 },
  description: { opacity: 0.5 },
}));
