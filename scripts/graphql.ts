import { existsSync, globSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { codegen } from '@graphql-codegen/core';
import * as schemaPlugin from '@graphql-codegen/typescript';
import * as operationsPlugin from '@graphql-codegen/typescript-operations';
import {
  isInputObjectType,
  isObjectType,
  Kind,
  parse,
  printSchema,
  validate,
  type DocumentNode,
  type ExecutableDefinitionNode,
} from 'graphql';
import { schema } from '../service/schema.ts';
import { ROOT } from './build.ts';

/*
 * Validates the client's operations against the service's schema and writes their types to src/generated.
 *
 * Operations are exported from files named *.graphql.ts. Node loads these, so they import no running code but
 * `gql` and shared fragments (with the ending ".ts").
 */

const TARGET = join(ROOT, 'src/generated');
const HEADER = '// Written by `npm run graphql`. Do not edit.\n';

/** Many operations are anonymous, so each is renamed after its export. Shared fragments are kept once. */
async function loadDefinitions(): Promise<ExecutableDefinitionNode[]> {
  const definitions = new Map<string, ExecutableDefinitionNode>();
  for (const file of globSync('src/**/*.graphql.ts', { cwd: ROOT }).sort()) {
    const exported: Record<string, DocumentNode> = await import(pathToFileURL(join(ROOT, file)).href);
    for (const [name, document] of Object.entries(exported)) {
      for (const definition of document.definitions ?? []) {
        if (definition.kind === Kind.FRAGMENT_DEFINITION) definitions.set(definition.name.value, definition);
        if (definition.kind !== Kind.OPERATION_DEFINITION) continue;
        const problems = validate(schema, document).map(({ message }) => message);
        if (definitions.has(name)) problems.push('Another file exports an operation of this name');
        if (problems.length > 0) throw new Error(`${file}, ${name}:\n  ${problems.join('\n  ')}`);
        definitions.set(name, { ...definition, name: { kind: Kind.NAME, value: name } });
      }
    }
  }
  return [...definitions.values()];
}

const definitions = await loadDefinitions();

const generate = (plugin: typeof schemaPlugin | typeof operationsPlugin): Promise<string> =>
  codegen({
    filename: 'types.ts',
    schema: parse(printSchema(schema)),
    documents: [{ document: { kind: Kind.DOCUMENT, definitions } }],
    config: {
      enumsAsTypes: true,
      namingConvention: 'keep',
      omitOperationSuffix: true,
      scalars: { DateTime: 'string', ID: 'string', RegistrationNumber: 'number | string' },
      skipTypename: true,
    },
    plugins: [{ plugin: {} }],
    pluginMap: { plugin },
  });

const records = Object.values(schema.getTypeMap())
  .filter((type) => (isObjectType(type) || isInputObjectType(type)) && !type.name.startsWith('__'))
  .map(({ name }) => `  ${name}: Records.${name};`);
const operations = definitions
  .flatMap(({ kind, name }) => (kind === Kind.OPERATION_DEFINITION && name ? [name.value] : []))
  .map((name) => `  ${name}: TypedDocumentNode<Operations.${name}, Operations.${name}Variables>;`);

const files = {
  'records.generated.ts': await generate(schemaPlugin),
  'documents.generated.ts': await generate(operationsPlugin),
  'operations.generated.ts': `import type { TypedDocumentNode } from '@apollo/client';
import type * as Operations from './documents.generated.ts';
import type * as Records from './records.generated.ts';

/** The service's records and inputs. */
export interface Schema {\n${records.join('\n')}\n}

/** The client's operations by the name under which they are exported. */
export interface Documents {\n${operations.join('\n')}\n}
`,
};

mkdirSync(TARGET, { recursive: true });
for (const [name, text] of Object.entries(files)) {
  const file = join(TARGET, name);
  // An unchanged file keeps its time. Otherwise the next start would build the app again.
  if (!existsSync(file) || readFileSync(file, 'utf8') !== HEADER + text) writeFileSync(file, HEADER + text);
}
