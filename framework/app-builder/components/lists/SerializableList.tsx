import type { ListProps } from './ListProps';
import { PageList } from './PageList';

/** A list with one item below the other. */
export const SerializableList = (props: ListProps) => <PageList {...props} columns={1} />;
