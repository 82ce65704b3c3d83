import { isObject } from '@framework/guards/isObject';
import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import type { EngagementBlock, Story } from '../records';
import type { EngagementAction } from '../render/contexts';
import { toNumber } from '../render/insets';

/** An area of a page: the blocks in it, drawn, and where in it they stand. */
export type PageContainer = { element?: ReactNode; options?: { verticalAlignment?: string } };

export type PageMedia = {
  /** "video", or anything else for a picture. */
  type?: string;
  src?: string;
  settings?: {
    autoPlay?: boolean | null;
    repeat?: boolean | null;
    muted?: boolean | null;
    resizeMode?: string | null;
    showProgressBar?: boolean | null;
  };
};

/** The background of a page. Its paddings are those of the areas over it. */
export type BackgroundContainer = {
  media?: PageMedia;
  style?: ViewStyle;
  progressBarContainerStyle?: ViewStyle;
};

/** A post that fills the screen. */
export type StackedPage = EngagementBlock & {
  readonly id: string;
  readonly story?: Story;
  readonly actions?: EngagementAction;
  readonly position?: number;
  readonly backgroundContainer?: BackgroundContainer;
  readonly topContainer: PageContainer;
  readonly middleContainer: PageContainer;
  readonly bottomContainer: PageContainer;
};

const paddings = ['paddingTop', 'paddingLeft', 'paddingBottom', 'paddingRight'] as const;

export const getPagePadding = ({ style }: BackgroundContainer = {}): ViewStyle =>
  Object.fromEntries(paddings.map((name) => [name, toNumber(isObject(style) ? style[name] : 0)]));
