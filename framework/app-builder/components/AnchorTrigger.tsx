import { FeedListContext } from '@framework/engagement/feeds/FeedContext';
import { isScrollView, scrollUntilStable } from '@framework/engagement/feeds/scrollUntilStable';
import { useContext } from 'react';
import type { View } from 'react-native';
import { bindComponent } from '../dql/binding/bindComponent';
import { AnchorsContext } from './AnchorView';
import type { CommonProps } from './commonProps';
import { TriggerArea } from './TriggerArea';

const measurePosition = (view: View, ancestor: View) =>
  new Promise<{ x: number; y: number }>((resolve) =>
    view.measureLayout(ancestor, (x, y) => resolve({ x, y })),
  );

const measureHeight = (view: View) =>
  new Promise<number>((resolve) => view.measure((_x, _y, _width, height) => resolve(height)));

/**
 * Scrolls the surrounding scroll view to an anchor. Resolves to the view to which the feed must scroll: the scroll
 * view, or the anchor itself if the scroll view shows all of its content at once.
 */
async function scrollWithin(scroller: unknown, view: View): Promise<View> {
  if (!isScrollView(scroller)) return view;
  const content = scroller.getInnerViewRef();
  const frame = scroller.getNativeScrollRef();
  if (!content || !frame) return view;
  scroller.scrollTo({ animated: false, ...(await measurePosition(view, content)) });
  return (await measureHeight(content)) > (await measureHeight(frame)) ? frame : view;
}

/** Returns a function that scrolls the page, and the surrounding feed or story, to an anchor. */
function useScrollToAnchor(): (name: string) => void {
  const anchors = useContext(AnchorsContext);
  const feedRef = useContext(FeedListContext);
  return async (name) => {
    const { scroller, view } = anchors.get(name) ?? {};
    if (!view) return;
    const feed = feedRef?.current;
    const list = feed?.getNativeScrollRef?.();
    const content = isScrollView(list) && list.getInnerViewRef();
    await scrollUntilStable(view, async () => {
      const target = await scrollWithin(scroller?.current, view);
      if (content)
        feed?.scrollToOffset({ animated: false, offset: (await measurePosition(target, content)).y });
    });
  };
}

type Props = CommonProps & { anchorHref?: string };

/** Scrolls to an anchor on the same page. */
function BaseAnchorTrigger({ anchorHref, ...area }: Props) {
  const scrollToAnchor = useScrollToAnchor();
  const scroll = () => {
    if (anchorHref) scrollToAnchor(anchorHref);
  };
  return <TriggerArea accessibilityRole="link" {...area} onPress={scroll} />;
}

export const AnchorTrigger = bindComponent(BaseAnchorTrigger, { anchorHref: 'text' });
