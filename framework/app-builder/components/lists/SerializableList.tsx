import type { ListProps } from './ListProps';
import { PageList } from './PageList';

/** The repeater's layout with one column. */
export const SerializableList = (props: ListProps) => <PageList {...props} columns={1} />;
