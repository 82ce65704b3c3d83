/** The props that a page sets on a component. The component checks those that it reads. */
export type LayoutProps = Readonly<Record<string, unknown>>;

/** A component of a page, with its children. */
export type LayoutBuilderObject = {
  readonly id: string;
  /** The name of the component with the version of the page, such as "SerializableTextV22". */
  readonly type: string;
  readonly props?: LayoutProps;
  readonly childObjects?: readonly LayoutBuilderObject[];
};

/**
 * Removes the page's version from a type: "ProductZoneV2V22" becomes "ProductZoneV2", but "ProductZoneV2" becomes
 * "ProductZone".
 */
export const getBaseName = (type: string): string => type.replace(/V(\d+|Next)$/, '');
