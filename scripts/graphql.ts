import { globSync, readFileSync, writeFileSync } from 'node:fs';
import { basename } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import {
  buildSchema,
  getNamedType,
  isEnumType,
  isInputObjectType,
  isListType,
  isNonNullType,
  isObjectType,
  isUnionType,
  Kind,
  typeFromAST,
  validate,
  type DocumentNode,
  type FragmentDefinitionNode,
  type GraphQLNamedType,
  type GraphQLSchema,
  type GraphQLType,
  type OperationDefinitionNode,
  type SelectionSetNode,
} from 'graphql';

/*
 * Checks the client's operations against the service's schema and writes their types.
 *
 * To add an operation, export it from a file xxx.graphql.ts in the folder of its capability:
 *
 *   import { gql } from '@apollo/client';
 *   import type { Documents } from '../generated/operations.generated';
 *   export const userListQuery: Documents['userListQuery'] = gql`{ userList { users { id email } } }`;
 *
 * then run `npm run graphql`. Such files are loaded by Node: they import nothing else that runs, but for
 * shared fragments (`import { contactFields } from './contactFields.graphql.ts'`, with the ending).
 */

const ROOT = fileURLToPath(new URL('..', import.meta.url));
const TARGET = `${ROOT}src/generated/operations.generated.ts`;
const SCALARS: Record<string, string> = { Boolean: 'boolean', Float: 'number', Int: 'number' };

const schema = buildSchema(readFileSync(`${ROOT}service/schema.graphql`, 'utf8'));

/** The TypeScript text of a type, given the text of its innermost named type. */
function wrapped(type: GraphQLType, named: string): string {
  if (isNonNullType(type)) return wrapped(type.ofType, named).replace(/ \| null$/, '');
  if (!isListType(type)) return `${named} | null`;
  const item = wrapped(type.ofType, named);
  return `${/[|{]/.test(item) ? `Array<${item}>` : `${item}[]`} | null`;
}

function namedText(type: GraphQLNamedType): string {
  if (isEnumType(type))
    return type
      .getValues()
      .map(({ name }) => `'${name}'`)
      .join(' | ');
  if ('getFields' in type || isUnionType(type)) return `Schema['${type.name}']`;
  return SCALARS[type.name] ?? 'string';
}

const record = (fields: string[], indent: string): string =>
  fields.length === 0
    ? 'Record<string, never>'
    : `{\n${fields.map((field) => `${indent}  ${field};\n`).join('')}${indent}}`;

/** What may be left out is optional: inputs leave fields out, and so do the service's records. */
const field = (name: string, type: GraphQLType): string =>
  `${name}${isNonNullType(type) ? '' : '?'}: ${wrapped(type, namedText(getNamedType(type)))}`;

function schemaEntry(type: GraphQLNamedType): string[] {
  if (isUnionType(type)) return [`${type.name}: ${type.getTypes().map(namedText).join(' | ')}`];
  if (!isObjectType(type) && !isInputObjectType(type)) return [];
  return [
    `${type.name}: ${record(
      Object.values(type.getFields()).map(({ name, type: of }) => field(name, of)),
      '  ',
    )}`,
  ];
}

type Fragments = Map<string, FragmentDefinitionNode>;

function selectedFields(
  set: SelectionSetNode,
  parent: GraphQLNamedType,
  fragments: Fragments,
  indent: string,
): Map<string, string> {
  const fields = new Map<string, string>();
  for (const selection of set.selections) {
    if (selection.kind === Kind.FIELD) {
      const { name, alias, selectionSet } = selection;
      const key = alias?.value ?? name.value;
      if (name.value === '__typename') {
        fields.set(key, `${key}: string`);
        continue;
      }
      const type = (parent as { getFields: () => Record<string, { type: GraphQLType }> }).getFields()[
        name.value
      ]!.type;
      const of = getNamedType(type);
      const text = selectionSet
        ? record([...selectedFields(selectionSet, of, fragments, `${indent}  `).values()], `${indent}  `)
        : namedText(of);
      fields.set(key, `${key}: ${wrapped(type, text)}`);
    } else {
      const fragment =
        selection.kind === Kind.FRAGMENT_SPREAD ? fragments.get(selection.name.value)! : selection;
      const of = fragment.typeCondition
        ? (schema.getType(fragment.typeCondition.name.value) as GraphQLNamedType)
        : parent;
      for (const [key, text] of selectedFields(fragment.selectionSet, of, fragments, indent)) {
        // The answer holds the fields of another type only when the record is of that type.
        if (!fields.has(key)) fields.set(key, of === parent ? text : text.replace(': ', '?: '));
      }
    }
  }
  return fields;
}

function operationTypes(document: DocumentNode, operation: OperationDefinitionNode): string {
  const fragments: Fragments = new Map(
    document.definitions.flatMap((definition) =>
      definition.kind === Kind.FRAGMENT_DEFINITION ? [[definition.name.value, definition]] : [],
    ),
  );
  const data = record(
    [
      ...selectedFields(
        operation.selectionSet,
        schema.getRootType(operation.operation)!,
        fragments,
        '    ',
      ).values(),
    ],
    '    ',
  );
  const variables = (operation.variableDefinitions ?? []).map(({ variable, type }) =>
    field(variable.name.value, typeFromAST(schema, type as never)!),
  );
  return `TypedDocumentNode<\n    ${data},\n    ${record(variables, '    ')}\n  >`;
}

async function clientOperations(of: GraphQLSchema): Promise<string[]> {
  const seen = new Map<string, DocumentNode>();
  const entries: string[] = [];
  for (const file of globSync('src/**/*.graphql.ts', { cwd: ROOT }).sort()) {
    const exported = (await import(pathToFileURL(ROOT + file).href)) as Record<string, DocumentNode>;
    for (const [name, document] of Object.entries(exported)) {
      const operation = document.definitions?.find(
        (definition) => definition.kind === Kind.OPERATION_DEFINITION,
      );
      if (!operation || [...seen.values()].includes(document)) continue;
      const problems = validate(of, document).map(({ message }) => message);
      if (seen.has(name)) problems.push('Another file exports an operation of this name');
      if (problems.length > 0) throw new Error(`${basename(file)}, ${name}:\n  ${problems.join('\n  ')}`);
      seen.set(name, document);
      entries.push(`${name}: ${operationTypes(document, operation)}`);
    }
  }
  return entries;
}

const types = Object.values(schema.getTypeMap()).filter(
  ({ name }) => !name.startsWith('__') && !/^(Query|Mutation|Subscription)$/.test(name),
);
const text = `// Written by \`npm run graphql\` from service/schema.graphql and the files *.graphql.ts. Not to be edited.
import type { TypedDocumentNode } from '@apollo/client';

/** The service's records and inputs. */
export interface Schema ${record(types.flatMap(schemaEntry), '')}

/** The client's operations by the name under which they are exported. */
export interface Documents ${record(await clientOperations(schema), '')}
`;

if (!process.argv.includes('--check')) writeFileSync(TARGET, text);
else if (readFileSync(TARGET, 'utf8') !== text) {
  console.error('src/generated/operations.generated.ts is out of date: run `npm run graphql`');
  process.exit(1);
}
