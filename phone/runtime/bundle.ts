import { globSync, readFileSync, writeFileSync } from 'node:fs';
import { SourceMap, type SourceMapPayload } from 'node:module';
import { join, relative } from 'node:path';
import { Script } from 'node:vm';
import { buildBundle, makeWhenStale, ROOT } from '../../scripts/build.ts';

const FILE_NAME = 'index.android.bundle';
const POSITION = /index\.android\.bundle:(\d+):(\d+)/g;

/** Metro's source map has one section for each module. */
type Section = { offset: { line: number }; map: SourceMapPayload };

export interface Bundle {
  script: Script;
  /** Metro's id for each source file, by its path from the project's root. */
  moduleIds: Record<string, number>;
  /** Replaces the bundle's positions in a stack trace with those in the source files. */
  symbolicate(stack: string): string;
}

const readSections = (file: string): Section[] =>
  (JSON.parse(readFileSync(`${file}.map`, 'utf8')) as { sections: Section[] }).sections;

function findModuleIds(file: string): Bundle['moduleIds'] {
  const lines = readFileSync(file, 'utf8').split('\n');
  const sections = readSections(file);
  const ids = sections.flatMap(({ offset, map }, index) => {
    const code = lines.slice(offset.line, sections[index + 1]?.offset.line).join('\n');
    // A module ends with its id and its dependencies: `__d(function () { ... },12,[3,4]);`
    const id = /\},(\d+),(?:\[[\d,nul]*\]|\{"\d.*\})\);$/m.exec(code)?.[1];
    return id ? [[String(map.sources[0]).slice(1), Number(id)]] : [];
  });
  return Object.fromEntries(ids);
}

/** Builds the bundle and its table of modules, unless they are up to date. */
export function prepareBundle(): { file: string; idsFile: string } {
  const folder = buildBundle('android');
  const [file] = globSync(`${folder}/_expo/static/js/android/*.js`);
  const idsIn = (target: string) => join(target, 'moduleIds.json');
  const idsFolder = makeWhenStale('android-modules', { sources: [relative(ROOT, file)] }, (target) =>
    writeFileSync(idsIn(target), JSON.stringify(findModuleIds(file))),
  );
  return { file, idsFile: idsIn(idsFolder) };
}

/** Under `npm run test:android` the bundle is prepared once, so an edit during the run can't start rival builds. */
export function loadBundle(): Bundle {
  const prepared = process.env.ORVA_PREPARED_BUNDLE;
  const { file, idsFile } = prepared
    ? (JSON.parse(prepared) as ReturnType<typeof prepareBundle>)
    : prepareBundle();
  // The map is large, and only a failing test needs it.
  let sections: Section[] | undefined;

  const locate = (position: string, line: string, column: string): string => {
    sections ??= readSections(file);
    const section = sections.findLast(({ offset }) => offset.line < Number(line));
    const origin =
      section && new SourceMap(section.map).findOrigin(Number(line) - section.offset.line, Number(column));
    return origin && 'fileName' in origin ? `${origin.fileName.slice(1)}:${origin.lineNumber}` : position;
  };

  return {
    script: new Script(readFileSync(file, 'utf8'), { filename: FILE_NAME }),
    moduleIds: JSON.parse(readFileSync(idsFile, 'utf8')) as Bundle['moduleIds'],
    symbolicate: (stack) => stack.replace(POSITION, locate),
  };
}
