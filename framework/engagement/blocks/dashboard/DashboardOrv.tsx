import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { WITHIN_BOX } from '@framework/engagement/render/placement';
import { useConditionalAction } from '@framework/engagement/render/useConditionalAction';
import { text } from '@framework/guards/readers';
import { boxStyle } from '@framework/guards/viewProps';
import { memo, useContext } from 'react';
import { View } from 'react-native';
import { getColorScheme } from './colorScheme';
import { contents } from './contents';
import { DashboardHeader } from './DashboardHeader';
import { DashboardSection } from './DashboardSection';
import type { ItemHandlers } from './ItemActions';
import { getDaysToGo, getProgress } from './progress';
import { useChoices } from './useChoices';

/** The dashboard: three groups of things that a shopper can plan before a date, and the progress. */
export const DashboardOrv = defineBlock(
  { contents, containerStyle: boxStyle, /** "quista"; anything else counts as "velm". */ styleType: text },
  memo(function DashboardOrv(props) {
    const { cid, containerStyle, contents = {}, styleType, userPreferencesService } = props;
    const { cardPosition, dynamicData = {} } = useContext(EngagementContext);
    const { email = '', planId = '', planStart, reservationId } = dynamicData;
    const choices = useChoices(userPreferencesService, String(reservationId || `${email}_${planId}`));
    const press = useConditionalAction();
    const act = (type: string, value?: string, tag?: string) => {
      if (value) press({ type, value, tag, componentId: cid, postPosition: cardPosition });
    };
    const handlers: ItemHandlers = {
      dismiss: ({ categoryId, identifier }) => act('modal', identifier, categoryId),
      follow: ({ link, tag }) => act('deep-link', link, tag),
      undo: ({ identifier = '' }) =>
        void userPreferencesService?.setUserPreference(identifier, 'default').catch(console.warn),
    };
    const look = getColorScheme(styleType);
    const progress = getProgress(contents, choices, dynamicData);
    const groups = [contents.first, contents.second, contents.third];
    return (
      <View style={[WITHIN_BOX, containerStyle]}>
        <DashboardHeader
          contents={contents}
          daysToGo={getDaysToGo(planStart)}
          look={look}
          progress={progress}
        />
        {progress.groups.map((group, index) => (
          <DashboardSection
            {...handlers}
            contents={contents}
            group={groups[index]}
            // biome-ignore lint/suspicious/noArrayIndexKey: the order of the three groups is fixed.
            key={index}
            look={look}
            place={index}
            progress={group}
          />
        ))}
      </View>
    );
  }),
);
