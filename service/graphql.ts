/*
 * Executes GraphQL operations over HTTP and subscriptions over WebSockets, against one schema and
 * one merged root object. Both ways build their context with `makeContext`: HTTP from the request
 * headers, subscriptions from the connection parameters. Before an HTTP operation is executed,
 * `run` asks the `Control` for a fault; subscriptions skip that step. The WebSocket server listens
 * on no port of its own, so the caller has to hand it the upgrades.
 */
import {
  getNamedType,
  getOperationAST,
  graphql,
  isObjectType,
  Kind,
  parse,
  type ExecutionResult,
  type GraphQLError,
} from 'graphql';
import { useServer as serveSubscriptions } from 'graphql-ws/use/ws';
import { WebSocketServer } from 'ws';
import { makeContext, OperationError, type Context } from './context.ts';
import type { Control } from './control.ts';
import { parseJson, sendJson, type Routes } from './http.ts';
import { modules } from './modules/index.ts';
import { schema } from './schema.ts';
import type { ServiceState } from './state.ts';
import type { Tokens } from './tokens.ts';

/**
 * The operations are functions on the root object, so `graphql` calls them with the arguments
 * first and the context second. Where two modules use the same name, the later one wins.
 */
const rootValue = Object.assign({}, ...modules.map(({ operations }) => operations));

type Operation = { query?: unknown; variables?: Record<string, unknown>; operationName?: string | null };

/** The service reports a status both beside the message and where older clients look for it. */
function describe(error: GraphQLError): object {
  // Only errors thrown while resolving have an original error. Syntax and validation errors have
  // no status and go out unchanged.
  const status = error.originalError instanceof OperationError ? error.originalError.status : undefined;
  // A 403 becomes `status: 403` beside the message and `extensions.exception.status: 403`, which
  // replaces other extensions.
  return status === undefined
    ? error.toJSON()
    : { ...error.toJSON(), status, extensions: { exception: { status } } };
}

/** A response that reports no error, though nothing was done. */
function denialOf(source: string): Record<string, unknown> {
  // Without an operation name, this finds an operation only if the source holds exactly one, which
  // the `!` relies on.
  const operation = getOperationAST(parse(source))!;
  const fields = schema.getRootType(operation.operation)!.getFields();
  const deny = (name: string) => {
    // Strips list and non-null wrappers, so `Boolean!` is denied with `false` just like `Boolean`.
    const type = getNamedType(fields[name].type);
    if (type.name === 'Boolean') return false;
    return isObjectType(type) && 'success' in type.getFields() ? { success: false } : null;
  };
  // Fragments at the top level contribute no names; only plain fields are denied.
  const names = operation.selectionSet.selections.flatMap((field) =>
    field.kind === Kind.FIELD ? field.name.value : [],
  );
  return Object.fromEntries(names.map((name) => [name, deny(name)]));
}

async function run(operation: Operation | null, context: Context, control: Control): Promise<unknown> {
  const source = String(operation?.query ?? '');
  // Each operation takes its fault separately, so one with `times: 1` hits a single operation of a
  // batch and lets the others through.
  const fault = control.operationFault(source);
  if (fault?.denies) return { data: denialOf(source) };
  // A fault that gets here has an `errorStatus`, since `operationFault` picks only faults with
  // that or `denies`.
  if (fault) {
    const status = fault.errorStatus;
    return {
      data: null,
      errors: [{ message: 'The service was told to fail', status, extensions: { exception: { status } } }],
    };
  }
  const result: ExecutionResult = await graphql({
    schema,
    source,
    rootValue,
    contextValue: context,
    variableValues: operation?.variables,
    operationName: operation?.operationName,
  });
  return result.errors ? { ...result, errors: result.errors.map(describe) } : result;
}

export type GraphqlServer = {
  routes: Routes;
  subscriptions: WebSocketServer;
  close: () => Promise<void>;
};

export function createGraphqlServer(state: ServiceState, tokens: Tokens, control: Control): GraphqlServer {
  const subscriptions = new WebSocketServer({ noServer: true });
  const contextOf = (headers: unknown) =>
    makeContext(state, tokens, (headers ?? {}) as Record<string, unknown>);
  const server = serveSubscriptions(
    {
      schema,
      roots: { subscription: rootValue, query: rootValue, mutation: rootValue },
      onConnect: ({ connectionParams }) => contextOf(connectionParams) !== null,
      // Built for each operation rather than kept from the connect, so the token is looked up
      // again every time.
      context: ({ connectionParams }) => contextOf(connectionParams) ?? false,
    },
    subscriptions,
  );
  return {
    subscriptions,
    close: async () => {
      await server.dispose();
    },
    routes: {
      // Handles a single operation or a batch.
      'POST /graphql': async ({ request, response, body }) => {
        const context = contextOf(request.headers);
        if (!context) {
          sendJson(response, 401, { errors: [{ message: 'The access token is not valid', status: 401 }] });
          return;
        }
        const operations = parseJson(body) as Operation | Operation[];
        // A batch runs concurrently, but its results keep the order of its operations. Their
        // errors travel inside the body of a 200.
        const result = Array.isArray(operations)
          ? await Promise.all(operations.map((operation) => run(operation, context, control)))
          : await run(operations, context, control);
        sendJson(response, 200, result);
      },
    },
  };
}
