import { StateIcon, type StateIconProps } from '@framework/ui-kit/Accordion/StateIcon';
import { useCollapsible } from '@framework/ui-kit/Accordion/useCollapsible';
import { useInertUnless } from '@platform/controls/useInertUnless';
import { Text } from '@platform/media/text';
import type { PropsWithChildren, ReactNode } from 'react';
import {
  Animated,
  type ColorValue,
  type GestureResponderEvent,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableHighlight,
  View,
  type ViewStyle,
} from 'react-native';

export type AccordionProps = StateIconProps &
  PropsWithChildren<{
    /** "open" opens the section initially. Afterwards, only its title opens and closes it. */
    state?: string;
    title?: ReactNode;
    titleTextStyle?: StyleProp<TextStyle>;
    titleStyle?: StyleProp<ViewStyle>;
    openTitleStyle?: StyleProp<ViewStyle>;
    titleContainerStyle?: StyleProp<ViewStyle>;
    /** Overrides the title's height of 50. */
    titleTouchStyle?: StyleProp<ViewStyle>;
    titleUnderlayColor?: ColorValue;
    titleImage?: ImageSourcePropType;
    titleImageStyle?: StyleProp<ImageStyle>;
    /** Defaults to the children. */
    content?: ReactNode;
    /** Rendered below the content while the section is open. Its height is not animated. */
    renderContent?: () => ReactNode;
    /** Renders the content only when the section is first opened. Useful for long content. */
    isContentLazy?: boolean;
    contentStyle?: StyleProp<ViewStyle>;
    disableAnimation?: boolean;
    animationDuration?: number;
    /** Added to the content's height. */
    padding?: number;
    paddingHorizontal?: number;
    style?: StyleProp<ViewStyle>;
    openStyle?: StyleProp<ViewStyle>;
    dataSet?: Record<string, string>;
  }>;

type Props = AccordionProps & {
  afterTitle?: ReactNode;
  /** Clips content that is larger than the open section. */
  clipsOpenContent?: boolean;
  shouldToggle?: (press: GestureResponderEvent) => boolean;
};

const DEFAULT_DURATION_MS = 200;

/** A title that opens and closes the content below it. */
export function Section({
  afterTitle,
  animationDuration,
  children,
  clipsOpenContent = false,
  content = children,
  contentStyle,
  dataSet,
  disableAnimation = false,
  isContentLazy = false,
  shouldToggle = () => true,
  openStyle,
  openTitleStyle,
  padding = 0,
  paddingHorizontal = 15,
  renderContent,
  state,
  style,
  title,
  titleContainerStyle,
  titleImage,
  titleImageStyle,
  titleStyle,
  titleTextStyle,
  titleTouchStyle = styles.touch,
  titleUnderlayColor = 'transparent',
  ...icon
}: Props) {
  const { arrowTranslateAnimation, height, isMeasured, isOpen, isFullyOpen, measure, toggleAccordion } =
    useCollapsible({
      duration: animationDuration || DEFAULT_DURATION_MS,
      isAnimated: !disableAnimation && !renderContent,
      padding,
      startsOpen: state === 'open',
    });
  const visibilityProps = useInertUnless(isOpen);
  return (
    <View style={[styles.container, style, isOpen && openStyle]} {...(dataSet && { dataSet })}>
      <TouchableHighlight
        accessibilityRole="button"
        // Android reads `accessibilityState`, and a browser `aria-expanded`.
        accessibilityState={{ expanded: isOpen }}
        aria-expanded={isOpen}
        onPress={(press) => shouldToggle(press) && toggleAccordion()}
        style={titleTouchStyle}
        underlayColor={titleUnderlayColor}
      >
        <View style={[styles.titleContainer, { paddingHorizontal }, titleContainerStyle]}>
          {titleImage && <Image source={titleImage} style={[styles.titleImage, titleImageStyle]} />}
          <View style={[styles.title, titleStyle, isOpen && openTitleStyle]}>
            {typeof title === 'string' ? <Text style={titleTextStyle}>{title}</Text> : title}
            {afterTitle}
          </View>
          <StateIcon isOpen={isOpen} rotation={arrowTranslateAnimation} {...icon} />
        </View>
      </TouchableHighlight>
      <Animated.View
        {...visibilityProps}
        style={[
          { height: height ?? (isOpen ? undefined : 0) },
          (!isFullyOpen || clipsOpenContent) && styles.content,
        ]}
      >
        {(isOpen || isMeasured || !isContentLazy) && (
          <View
            onLayout={measure}
            style={[{ paddingHorizontal }, contentStyle, height && styles.contentLayout]}
          >
            {content}
            {isOpen && renderContent?.()}
          </View>
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { overflow: 'hidden' },
  container: { borderBottomColor: '#ccc', borderBottomWidth: StyleSheet.hairlineWidth },
  // Keeps its natural height while the section is closed, so that it can be measured.
  contentLayout: { left: 0, position: 'absolute', right: 0 },
  title: { flexGrow: 1, flexShrink: 1 },
  titleContainer: { alignItems: 'center', columnGap: 10, flexDirection: 'row', flexGrow: 1 },
  titleImage: { height: 50, width: 50 },
  // A long title increases the height of the touch area.
  touch: { minHeight: 50, paddingVertical: 8 },
});
