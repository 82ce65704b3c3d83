import type { ListProps } from './ListProps';
import { PageList } from './PageList';

export const SerializableList = (props: ListProps) => <PageList {...props} columns={1} />;
