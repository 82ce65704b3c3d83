import { ImageBackground, View } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { CLOTHING_LINE } from '@/core/enums/styleQuiz';
import { keys } from '@/i18n/i18n';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import { StepTitle } from './StepTitle';
import type { QuizStepProps } from './useStyleQuiz';

const clothingLines = [
  [CLOTHING_LINE.menswear, 'Mens'],
  [CLOTHING_LINE.womenswear, 'Womens'],
  [CLOTHING_LINE.kidswear, 'Kids'],
] as const;

/** The clothing line step of the style quiz. */
export function OnboardingCategories({ isScreen, quiz }: QuizStepProps) {
  const { styles } = useStyles(stylesFactory);
  return (
    <View>
      <StepTitle hint={keys.welcome.selectMessage} isScreen={isScreen} title={keys.welcome.categoriesTitle} />
      <View style={styles.tiles}>
        {clothingLines.map(([line, label]) => {
          const isSelected = quiz.choices.clothingLines.includes(line);
          return (
            <Pressable
              accessibilityLabel={label}
              accessibilityRole="checkbox"
              aria-checked={isSelected}
              key={line}
              onPress={() => quiz.toggle('clothingLines', line)}
              style={[styles.tile, isSelected && styles.selected]}
            >
              <ImageBackground
                resizeMode="cover"
                source={assetsImages.onboarding.clothingLine[line]}
                style={styles.image}
              >
                <Text style={styles.label} type="georgia-sm">
                  {label}
                </Text>
              </ImageBackground>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const stylesFactory = createStyles(({ iconPrimary }) => ({
  tiles: { gap: 18 },
  tile: {
    borderColor: '#d9d9d9',
    borderRadius: 8,
    borderWidth: 2,
    height: 170,
    opacity: 0.5,
    overflow: 'hidden',
  },
  selected: { borderColor: iconPrimary, opacity: 1 },
  // Without a size, browsers render the image in its original one.
  image: { height: '100%', width: '100%' },
  label: { marginLeft: 12, marginTop: 15 },
}));
