import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { MAX_PARENT_WIDTH } from '@framework/engagement/render/placement';
import { useConditionalAction } from '@framework/engagement/render/presses';
import { readText } from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import { memo, useContext } from 'react';
import { View } from 'react-native';
import { getColorScheme } from './colorScheme';
import { contents } from './contents';
import { DashboardHeader } from './DashboardHeader';
import { DashboardSection } from './DashboardSection';
import type { ItemHandlers } from './ItemActions';
import { useItemStatuses, userPreferencesService } from './itemStatuses';
import { getDaysToGo, getProgress } from './progress';

/** The only dashboard, named as in posts: three groups of things to plan before a date, and the shopper's progress. */
export const DashboardOrv = defineBlock(
  {
    contents,
    containerStyle: readBoxStyle,
    /** The color scheme: "quista", or else the default one. */
    styleType: readText,
  },
  memo(function DashboardOrv(props) {
    const { cid, containerStyle, contents = {}, styleType } = props;
    const { dynamicData = {} } = useContext(EngagementContext);
    const { email = '', planId = '', planStart, reservationId } = dynamicData;
    const statusById = useItemStatuses(String(reservationId || `${email}_${planId}`));
    const press = useConditionalAction();
    const runAction = (type: string, value?: string, tag?: string) => {
      if (value) press({ type, value, tag, componentId: cid });
    };
    const handlers: ItemHandlers = {
      dismiss: ({ categoryId, identifier }) => runAction('modal', identifier, categoryId),
      follow: ({ link, tag }) => runAction('deep-link', link, tag),
      undo: ({ identifier = '' }) =>
        void userPreferencesService.setUserPreference(identifier, 'default').catch(console.warn),
    };
    const colorScheme = getColorScheme(styleType);
    const progress = getProgress(contents, statusById, dynamicData);
    const groups = [contents.first, contents.second, contents.third];
    return (
      <View style={[MAX_PARENT_WIDTH, containerStyle]}>
        <DashboardHeader
          contents={contents}
          daysToGo={getDaysToGo(planStart)}
          colorScheme={colorScheme}
          progress={progress}
        />
        {progress.groups.map((group, index) => (
          <DashboardSection
            {...handlers}
            contents={contents}
            group={groups[index]}
            // biome-ignore lint/suspicious/noArrayIndexKey: the order of the three groups is fixed.
            key={index}
            colorScheme={colorScheme}
            groupIndex={index}
            progress={group}
          />
        ))}
      </View>
    );
  }),
);
