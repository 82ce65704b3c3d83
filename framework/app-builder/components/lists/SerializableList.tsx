import type { ListProps } from './ListProps';
import { PageList } from './PageList';

/** One item below the other. */
export const SerializableList = (props: ListProps) => <PageList {...props} columns={1} />;
