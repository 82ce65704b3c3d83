/** The props that a page sets on a component. The component checks those that it reads. */
export type NodeProps = Readonly<Record<string, unknown>>;

/** A component of a page, with its children. */
export type PageNode = {
  readonly id: string;
  /** The name of the component with the version of the page, such as "SerializableTextV22". */
  readonly type: string;
  readonly props?: NodeProps;
  readonly childObjects?: readonly PageNode[];
};

/**
 * Removes the page's version from a type: "ProductZoneV2V22" becomes "ProductZoneV2", but "ProductZoneV2" becomes
 * "ProductZone".
 */
export const getBaseName = (type: string): string => type.replace(/V(\d+|Next)$/, '');
