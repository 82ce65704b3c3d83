import { View } from 'react-native';
import { defineMetaobjectsQuery } from '@/commerce/storefront/defineMetaobjectsQuery';
import { readMetaobjects } from '@/commerce/storefront/readMetaobjects';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { ONE_HOUR_IN_MS } from '@/core/constants';
import { hasOwn } from '@/core/utilities/records';
import { keys } from '@/i18n/i18n';
import { ListEnd } from '@/navigation/page/ListEnd';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { createStyles, useStyles } from '@/theme/styles';
import { StepTitle } from '../StepTitle';
import type { QuizStepProps } from '../useStyleQuiz';
import { interestIcons } from './interestIcons';

const onboardingInterestsQuery = defineMetaobjectsQuery({
  name: 'onboarding-interests',
  type: 'interest',
  isFromWWShop: true,
  pageSize: 50,
  refetchOnMount: true,
  retry: 2,
  staleTime: 6 * ONE_HOUR_IN_MS,
});

/** The interest step of the style quiz. */
export function OnboardingInterests({ isScreen, quiz }: QuizStepProps) {
  const { palette, styles } = useStyles(stylesFactory);
  const interests = useDefinedPagedQuery(onboardingInterestsQuery());
  return (
    <View>
      <StepTitle hint={keys.welcome.selectMessage} isScreen={isScreen} title={keys.welcome.interestsTitle} />
      <View style={styles.grid}>
        {readMetaobjects<'name'>(interests.data).map(({ handle, name }) => {
          const isSelected = quiz.choices.interests.includes(handle);
          const Icon = hasOwn(interestIcons, handle) ? interestIcons[handle] : undefined;
          return (
            <Pressable
              accessibilityLabel={name ?? undefined}
              accessibilityRole="checkbox"
              aria-checked={isSelected}
              key={handle}
              onPress={() => quiz.toggle('interests', handle)}
              style={[styles.tile, isSelected && styles.selected]}
            >
              {Icon && <Icon color={isSelected ? '#FFFFFF' : palette.iconPrimary} />}
              <Text
                color={isSelected ? '#FFFFFF' : undefined}
                // A tile has no space for longer words.
                maxFontSizeMultiplier={1.3}
                textAlign="center"
                type="proxima-2xs"
              >
                {name}
              </Text>
            </Pressable>
          );
        })}
      </View>
      {!interests.data && <ListEnd list={interests} />}
    </View>
  );
}

const stylesFactory = createStyles(({ iconPrimary, separatorPrimary }) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  tile: {
    alignItems: 'center',
    borderColor: separatorPrimary,
    borderRadius: 5,
    borderWidth: 1,
    gap: 8,
    justifyContent: 'center',
    // The height of a row with the tallest icon, so that all rows match.
    minHeight: 68,
    paddingHorizontal: 4,
    paddingVertical: 8,
    width: '48%',
  },
  selected: { backgroundColor: iconPrimary, borderColor: iconPrimary },
}));
