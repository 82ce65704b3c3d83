import { fieldsOf, type Read, readBoolean, readNumber, readText } from '@framework/guards/readers';
import { readBoxStyle, readImageStyle, readTextStyle } from '@framework/guards/viewProps';
import { blocks, imageField } from '../blocks/fields';

export const readContent = fieldsOf({
  id: readText,
  name: readText,
  private_type: readText,
  private_blocks: blocks,
  empty: fieldsOf({ message: readText, textStyle: readTextStyle }),
  containerStyle: readBoxStyle,
  backArrow: readImageStyle,
  backArrowPosition: readBoxStyle,
  /** The image behind the whole story. */
  fullScreenCardImage: imageField,
  /** The parts of a story that is shown one part at a time. */
  tabbedItems: blocks,
  /** A white gradient at the top, which fades in between these two scroll positions. */
  storyGradient: fieldsOf({
    enabled: readBoolean,
    startFadePosition: readNumber,
    endFadePosition: readNumber,
  }),
});

/** What `Posts` renders: a story, or a whole feed as one object. */
export type Content = Read<typeof readContent>;
