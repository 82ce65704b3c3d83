import { type MeasureFunction, MeasureMode } from 'yoga-layout/load';

/** Removes all styles that the phone's layout engine applies itself, so that only the text is measured. */
const UNSTYLED = {
  border: '0',
  flex: 'none',
  height: 'auto',
  margin: '0',
  maxHeight: 'none',
  maxWidth: 'none',
  minHeight: '0',
  minWidth: '0',
  padding: '0',
  position: 'static',
  width: 'auto',
};

/** An invisible element for copies of text elements. A copy gets as wide as it needs, up to the element's width. */
const container = document.createElement('div');
Object.assign(container.style, {
  alignItems: 'flex-start',
  display: 'flex',
  flexDirection: 'column',
  position: 'fixed',
  visibility: 'hidden',
});

/** Returns a function that measures a text within a width. A word that is longer makes the text wider. */
export function createTextMeasurer(text: Element): (width?: number) => DOMRect {
  const copy = text.cloneNode(true) as HTMLElement;
  Object.assign(copy.style, UNSTYLED);
  return (width) => {
    container.style.width = width === undefined ? 'max-content' : `${width}px`;
    container.replaceChildren(copy);
    document.body.append(container);
    const size = copy.getBoundingClientRect();
    container.remove();
    return size;
  };
}

/** Measures a text in the space that the phone's layout engine offers. */
export function measureText(text: Element): MeasureFunction {
  const measure = createTextMeasurer(text);
  return (offeredWidth, widthMode, offeredHeight, heightMode) => {
    const isWidthFree = widthMode === MeasureMode.Undefined;
    const { height, width } = measure(isWidthFree ? undefined : offeredWidth);
    return {
      height: heightMode === MeasureMode.Undefined ? height : Math.min(height, offeredHeight),
      width: isWidthFree ? width : Math.min(width, offeredWidth),
    };
  };
}
