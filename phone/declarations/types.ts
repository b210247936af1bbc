export interface Member {
  kind: 'function' | 'async' | 'property' | 'class';
  /** Known to return nothing, so it needs no stand-in. */
  isVoid?: boolean;
  /** The members of a class. */
  members?: Members;
}

/** By name. A static member of a class stands under "static <name>". */
export type Members = Record<string, Member>;

export interface ExpoModule {
  members: Members;
  /** The string literals in the package's native code, among which are the names of its events. */
  literals: string[];
  /** The props and events of the module's views. */
  view: { props: string[]; events: string[] };
}

/** What the native code of the linked packages offers to JavaScript, by module name. */
export interface Declarations {
  expo: Record<string, ExpoModule>;
  turbo: Record<string, Members>;
  nitro: Record<string, Members>;
}
