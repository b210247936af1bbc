/*
 * Turns the codegen schema of a package's TypeScript specs into member tables, one for each
 * Android TurboModule. For every method it works out whether the result comes as a promise and
 * whether there is a result at all.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import type { Member, Members } from './types.ts';

type Type = {
  type: string;
  /** What a nullable type wraps. */
  typeAnnotation?: Type;
  elementType?: Type;
  returnTypeAnnotation: Type;
  params: { typeAnnotation: Type }[];
};
type Method = { name: string; typeAnnotation: Type };
type Module = { type: string; moduleName: string; spec: { methods: Method[] } };
type Codegen = {
  combineSchemasInFileList(folders: string[], platform: string): { modules: Record<string, Module> };
};

/**
 * A nullable type holds the real one in `typeAnnotation`; other types are returned as they are.
 */
const unwrap = (type: Type): Type => type.typeAnnotation ?? type;

function toMember({ typeAnnotation }: Method): Member {
  const { returnTypeAnnotation: result, params } = unwrap(typeAnnotation);
  const isAsync = result.type === 'PromiseTypeAnnotation';
  // A method that takes a callback can answer through it, so it does not count as void even when
  // it returns nothing.
  const hasCallback = params.some((param) => unwrap(param.typeAnnotation).type === 'FunctionTypeAnnotation');
  // For a promise the element type decides: `Promise<void>` is void, and a promise without a known
  // element type is not.
  const isVoid = (isAsync ? result.elementType : result)?.type === 'VoidTypeAnnotation' && !hasCallback;
  return { kind: isAsync ? 'async' : 'function', isVoid };
}

/** The TurboModules of one package, from the schema out of which React Native generates their native interfaces. */
export function readTurboModules(root: string): [string, Members][] {
  const { codegenConfig } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8')) as {
    codegenConfig?: { jsSrcsDir?: string };
  };
  if (!codegenConfig) return [];
  // Resolves from React Native's own package, so the codegen found is the one that React Native
  // itself would load.
  const requireInReactNative = createRequire(import.meta.resolve('react-native/package.json'));
  const codegen = requireInReactNative(
    '@react-native/codegen/lib/cli/combine/combine-js-to-schema.js',
  ) as Codegen;
  const { modules } = codegen.combineSchemasInFileList(
    [join(root, codegenConfig.jsSrcsDir ?? 'src')],
    'android',
  );
  // The schema also lists view components, which are dropped here, as are specs whose key ends in
  // IOS.
  return Object.entries(modules)
    .filter(([file, { type }]) => type === 'NativeModule' && !file.endsWith('IOS'))
    .map(([, { moduleName, spec }]) => [
      moduleName,
      Object.fromEntries(spec.methods.map((method) => [method.name, toMember(method)])),
    ]);
}
