import { type MeasureFunction, MeasureMode } from 'yoga-layout/load';

/** Leaves of a text's style what the text itself takes: the rest is for the phone's engine to add and decide. */
const TEXT_ALONE = {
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

/** Where copies are drawn, out of sight. A text in it gets as wide as it needs, and no wider than the room. */
const room = document.createElement('div');
Object.assign(room.style, {
  alignItems: 'flex-start',
  display: 'flex',
  flexDirection: 'column',
  position: 'fixed',
  visibility: 'hidden',
});

/** Says how large a text gets in the room that the phone's engine offers. The fonts are the browser's. */
export function measureText(text: Element): MeasureFunction {
  const copy = text.cloneNode(true) as HTMLElement;
  Object.assign(copy.style, TEXT_ALONE);
  return (offeredWidth, widthMode, offeredHeight, heightMode) => {
    const isWidthFree = widthMode === MeasureMode.Undefined;
    room.style.width = isWidthFree ? 'max-content' : `${offeredWidth}px`;
    room.replaceChildren(copy);
    document.body.append(room);
    const { height, width } = copy.getBoundingClientRect();
    room.remove();
    return {
      height: heightMode === MeasureMode.Undefined ? height : Math.min(height, offeredHeight),
      width: isWidthFree ? width : Math.min(width, offeredWidth),
    };
  };
}
