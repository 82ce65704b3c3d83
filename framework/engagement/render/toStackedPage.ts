import type {
  BackgroundContainer,
  PageContainer,
  StackedPage,
} from '@framework/engagement/containers/StackedPage';
import { isObject } from '@framework/guards/isObject';
import type { EngagementBlock } from '../records';
import { listRecords } from '../service/listRecords';
import type { DrawPost } from './postBlocks';

type Area = EngagementBlock & { readonly options?: PageContainer['options'] };
type Containers = {
  backgroundContainer?: BackgroundContainer;
  topContainer?: Area;
  middleContainer?: Area;
  bottomContainer?: Area;
};

/** A post as a page that fills the screen, its blocks drawn. */
export function toStackedPage(
  post: EngagementBlock & { containers?: Containers },
  { drawAll }: DrawPost,
): StackedPage {
  const { containers, id = '', ...content } = post;
  const { backgroundContainer, bottomContainer, middleContainer, topContainer } = isObject(containers)
    ? containers
    : {};
  const draw = (area?: Area): PageContainer => ({
    element: listRecords(area?.private_blocks).length
      ? drawAll(area?.private_blocks, { id, name: post.name }, backgroundContainer?.style)
      : undefined,
    options: area?.options,
  });
  return {
    ...content,
    id,
    backgroundContainer,
    topContainer: draw(topContainer),
    middleContainer: draw(middleContainer),
    bottomContainer: draw(bottomContainer),
  };
}
