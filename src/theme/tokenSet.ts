export type TokenValue = string | number;

/** Token names to values; a name that one brand lacks gives undefined. */
export type TokenSet = Readonly<Record<string, TokenValue>>;
