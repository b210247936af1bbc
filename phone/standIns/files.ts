/*
 * Implements the file system module over a flat map from URI to bytes, so nothing here touches the
 * real disk directly. File objects hold only a URI and look the content up on each call, which
 * means two objects with the same URI see the same file. Folders aren't stored at all; they are
 * just prefixes of file URIs. Downloads fetch through the given `network` and end up in the same
 * map.
 */
import { extname } from 'node:path';
import type { Android } from '../runtime/Android.ts';
import { SharedObject } from '../runtime/sharedObjects.ts';
import type { Network } from './network.ts';

const TYPES: Record<string, string> = {
  '.jpg': 'image/jpeg',
  '.png': 'image/png',
  '.m4a': 'audio/mp4',
  '.mp4': 'video/mp4',
};

/** The app's folders, kept in `disk.files`. */
export function installFiles({ disk, modules }: Android, network: Network): void {
  const { files } = disk;
  // Reading goes through `disk.readFile`, while `exists` and `size` ask the map itself.
  const bufferAt = (uri: string) => Buffer.from(disk.readFile(uri));

  function write(
    uri: string,
    content: string | Uint8Array,
    { encoding }: { encoding?: 'base64' } = {},
  ): void {
    // Text is taken as UTF-8 unless `base64` is given. Bytes are copied, so a caller that reuses
    // its array doesn't change the stored file.
    files.set(uri, typeof content === 'string' ? Buffer.from(content, encoding) : Buffer.from(content));
  }

  function copy(from: string, to: string, { overwrite = false } = {}): void {
    // Checked before anything is stored, so a refused copy leaves both files as they were.
    if (files.has(to) && !overwrite) throw new Error(`The destination already exists: ${to}`);
    files.set(to, disk.readFile(from));
  }

  class FileSystemFile extends SharedObject {
    #uri: string;

    constructor(uri: string) {
      super();
      this.#uri = uri;
    }

    get uri() {
      return this.#uri;
    }

    get exists() {
      return files.has(this.#uri);
    }

    /**
     * A missing file has size 0 and doesn't throw.
     */
    get size() {
      return files.get(this.#uri)?.length ?? 0;
    }

    get type() {
      return TYPES[extname(this.#uri)] ?? null;
    }

    validatePath() {
      if (!/^\w+:\//.test(this.#uri)) throw new Error(`The URI is not absolute: ${this.#uri}`);
    }

    create() {
      write(this.#uri, '');
    }

    write(content: string | Uint8Array, options?: { encoding?: 'base64' }) {
      write(this.#uri, content, options);
    }

    writeSync(content: string | Uint8Array, options?: { encoding?: 'base64' }) {
      write(this.#uri, content, options);
    }

    text() {
      return bufferAt(this.#uri).toString();
    }

    base64() {
      return bufferAt(this.#uri).toString('base64');
    }

    bytes() {
      return bufferAt(this.#uri);
    }

    copy({ uri }: FileSystemFile, options?: { overwrite?: boolean }) {
      copy(this.#uri, uri, options);
    }

    move({ uri }: FileSystemFile, options?: { overwrite?: boolean }) {
      // Copying first means that a refused move keeps the source. Afterwards this object follows
      // the file to its new URI.
      copy(this.#uri, uri, options);
      files.delete(this.#uri);
      this.#uri = uri;
    }

    delete() {
      if (!files.delete(this.#uri)) throw new Error(`No such file: ${this.#uri}`);
    }
  }

  class FileSystemDirectory extends SharedObject {
    readonly uri: string;
    readonly exists = true;

    constructor(uri: string) {
      super();
      this.uri = uri.replace(/\/?$/, '/');
    }

    validatePath() {}

    create() {}

    listAsRecords() {
      // Lists files at any depth below the folder, and no subfolders.
      return [...files.keys()]
        .filter((uri) => uri.startsWith(this.uri))
        .map((uri) => ({ uri, isDirectory: false }));
    }
  }

  async function download(url: string, { uri }: { uri: string }): Promise<string> {
    const { response, body } = await network.request(url);
    // An error status throws before the map is touched, so the error page isn't saved as the file.
    if (!response.ok) throw new Error(`Unable to download a file: response has status ${response.status}`);
    files.set(uri, body);
    return uri;
  }

  modules.expo('FileSystem', {
    FileSystemFile,
    FileSystemDirectory,
    documentDirectory: 'file:///documents/',
    cacheDirectory: 'file:///cache/',
    downloadFileAsync: download,
  });
  modules.expo('ExpoAsset', {
    downloadAsync: (_url: string, _hash: string, type: string) => disk.addFile(type),
  });
}
