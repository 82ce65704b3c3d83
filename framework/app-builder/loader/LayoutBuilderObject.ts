/** What a part of a page was given by whoever built the page. Its component checks what it reads. */
export type LayoutProps = Readonly<Record<string, unknown>>;

/** A part of a page, with the parts that lie in it. */
export type LayoutBuilderObject = {
  readonly id: string;
  /** The name of its component with the version that the page was built with, "SerializableTextV22". */
  readonly type: string;
  /** Only parts that have one can name a component. */
  readonly type_id?: number;
  readonly version?: number;
  readonly props?: LayoutProps;
  readonly childObjects?: readonly LayoutBuilderObject[];
  readonly metadata?: { readonly name?: string };
};

/** A type without its version: "ProductZoneV2" is the second version of "ProductZone". */
export const getBaseName = (type: string): string => type.replace(/V(\d+|Next)$/, '');
