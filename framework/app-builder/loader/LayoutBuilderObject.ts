/** The props with which a part of a page was built. Its component checks those that it reads. */
export type LayoutProps = Readonly<Record<string, unknown>>;

/** A part of a page, with the parts inside it. */
export type LayoutBuilderObject = {
  readonly id: string;
  /** The name of the part's component, with the version of the page, such as "SerializableTextV22". */
  readonly type: string;
  /** Only parts with this id have a component. */
  readonly type_id?: number;
  readonly version?: number;
  readonly props?: LayoutProps;
  readonly childObjects?: readonly LayoutBuilderObject[];
  readonly metadata?: { readonly name?: string };
};

/**
 * Removes the version from a type. "ProductZoneV2" becomes "ProductZone", since it is that component's second version.
 */
export const getBaseName = (type: string): string => type.replace(/V(\d+|Next)$/, '');
