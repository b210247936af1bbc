import type { Schema } from '../src/generated/operations.generated.ts';
import type { Context } from './context.ts';
import type { Routes } from './http.ts';
import type { Random } from './sample/random.ts';
import type { AccountData, ServiceState } from './state.ts';
import type { Tokens } from './tokens.ts';

/** Something that happens outside the app: a form on the page "/outside", and a function for tests. */
export interface OutsideEvent {
  /** The inputs of the form, with their sample values. */
  fields?: Record<string, string>;
  /** A returned text is shown on the page. */
  run: (values: Record<string, string>, context: Context) => string | void;
}

interface SeedOptions {
  now: Date;
  random: Random;
  /** How many contacts the account has. */
  size: number;
}

/** One capability of the service. Its types stand in a schema.graphql beside it. */
export interface ServiceModule {
  /** A function for each of its fields of Query, Mutation and Subscription. */
  operations: Record<string, (args: never, context: Context) => unknown>;
  /** Its part of a sample account; the parts of the modules before it are already there. */
  seed?: (account: AccountData, options: SeedOptions) => Partial<AccountData>;
  routes?: (state: ServiceState, tokens: Tokens) => Routes;
  /** Its cards in a contact's activity feed: at most one for each kind of activity. */
  activity?: (contact: Schema['Contact'], context: Context) => Schema['Activity'][];
  /** By the label of the form's button. */
  outside?: Record<string, OutsideEvent>;
}
