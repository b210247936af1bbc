import { globSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { buildSchema } from 'graphql';

const files = globSync(fileURLToPath(new URL('**/schema.graphql', import.meta.url)));

export const schema = buildSchema(files.map((file) => readFileSync(file, 'utf8')).join('\n'));
