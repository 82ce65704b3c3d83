import { type ComponentType, useContext } from 'react';
import type { BlockComponent } from '../blocks/registry';
import type { ContentRecord } from '../records';
import { EngagementContext } from './contexts';

type Props = { Block: ComponentType<ContentRecord>; fields: ContentRecord };

function CustomBlock({ Block, fields }: Props) {
  const { dynamicData } = useContext(EngagementContext);
  return <Block {...fields} dynamicData={dynamicData} />;
}

/** Passes the values of the feed's placeholders to an app's custom block. They can change without the post. */
export const withDynamicData = (block: BlockComponent): BlockComponent =>
  Object.assign((fields: ContentRecord) => <CustomBlock Block={block as Props['Block']} fields={fields} />, {
    read: block.read,
  });
