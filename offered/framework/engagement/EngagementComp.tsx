import { Posts, type PostsProps, usePosts } from '@framework/engagement/feeds/Posts';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { fieldsOf } from '@framework/guards/readers';
import { readBoxStyle, readTextStyle } from '@framework/guards/viewProps';
import { Text } from '@platform/media/text';
import { type ReactNode, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { FadingOverlay } from './FadingOverlay';
import { ListWithGreeting } from './ListWithGreeting';
import { PostCarousel } from './PostCarousel';
import { StorySheet } from './StorySheet';

export type EngagementProps = PostsProps & {
  /** Shows a story on a sheet that slides up from below, with a close button at its top. */
  animate?: boolean;
  /** Shows a story on such a sheet, but with the close button at the bottom of the screen. */
  animateScroll?: boolean;
  /** Called as the sheet closes, and before a product's URL opens. */
  onBack?: () => void;
  /** Shows posts side by side. Times are in milliseconds. */
  renderType?: 'carousel';
  autoplay?: boolean;
  autoplayDelay?: number;
  autoplayInterval?: number;
  /** Greets the shopper above the list, by this name. */
  welcomeHeader?: boolean;
  headerName?: string;
  /** A title over the content. */
  navBarTitle?: string;
  renderHeader?: () => ReactNode;
};

const readStyles = fieldsOf({
  headerTitleStyle: readTextStyle,
  navBarTitleStyle: readTextStyle,
  pageCounterStyle: readBoxStyle,
  pageNumberStyle: readTextStyle,
});

/** The props of a presentation: a sheet, a carousel, or a list with a greeting. */
export type PresentationProps = Omit<EngagementProps, 'content'> &
  Pick<ReturnType<typeof usePosts>, 'content'> & {
    contentStyles: NonNullable<ReturnType<typeof readStyles>>;
  };

/** Posts, or a story, in the presentations that no screen uses. */
export function EngagementComp(props: EngagementProps) {
  const { navBarTitle, onBack } = props;
  const [titleOpacity] = useState(() => new Animated.Value(1));
  const { context, content } = usePosts(props);
  const contentStyles = readStyles(props.content) ?? {};
  const presented = { ...props, contentStyles, content };
  return (
    <EngagementContext value={{ ...context, onBack, overlays: [titleOpacity] }}>
      {props.renderHeader?.()}
      {props.animate || props.animateScroll ? (
        <StorySheet {...presented} />
      ) : props.renderType === 'carousel' ? (
        <PostCarousel {...presented} />
      ) : props.welcomeHeader ? (
        <ListWithGreeting {...presented} />
      ) : (
        <Posts {...props} />
      )}
      {navBarTitle && (
        <FadingOverlay rise={10} opacity={titleOpacity}>
          <Text style={[styles.title, contentStyles.navBarTitleStyle]}>{navBarTitle}</Text>
        </FadingOverlay>
      )}
    </EngagementContext>
  );
}

const styles = StyleSheet.create({
  title: {
    color: '#000',
    fontSize: 14,
    left: 0,
    position: 'absolute',
    right: 0,
    textAlign: 'center',
    top: 60,
  },
});
