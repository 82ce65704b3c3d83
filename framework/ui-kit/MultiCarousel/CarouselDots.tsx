import { PageIndicator, type PageIndicatorProps } from '@framework/ui-kit/PageIndicator/PageIndicator';
import { type ComponentType, isValidElement, type ReactElement, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type DotsProps = {
  hidePageIndicator?: boolean;
  /** Replaces the dots. Receives the number of items, not of pages. */
  renderPageIndicator?: (page: number, itemCount: number) => ReactNode;
  PageIndicatorComponent?: ComponentType<PageIndicatorProps> | ReactElement;
  pageIndicatorStyle?: StyleProp<ViewStyle>;
  dotStyle?: StyleProp<ViewStyle>;
  dotActiveStyle?: StyleProp<ViewStyle>;
};

export function CarouselDots({
  dotActiveStyle,
  dotStyle,
  hidePageIndicator,
  itemCount,
  page,
  pageCount,
  PageIndicatorComponent = PageIndicator,
  pageIndicatorStyle,
  renderPageIndicator,
}: DotsProps & { itemCount: number; page: number; pageCount: number }) {
  if (hidePageIndicator) return null;
  if (renderPageIndicator) return renderPageIndicator(page, itemCount);
  if (isValidElement(PageIndicatorComponent)) return PageIndicatorComponent;
  return (
    <PageIndicatorComponent
      currentIndex={page}
      dotActiveStyle={dotActiveStyle}
      dotStyle={dotStyle}
      itemsCount={pageCount}
      style={pageIndicatorStyle}
    />
  );
}
