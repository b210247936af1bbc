import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/** What the phone keeps when the app's process ends. */
export class Disk {
  readonly storage = new Map<string, string>();
  readonly secrets = new Map<string, string>();
  /** By `file://` address. */
  readonly files = new Map<string, Uint8Array>();
  /** The user's answers, by the permission's short name, such as "CAMERA". */
  readonly permissions = new Map<string, 'granted' | 'denied'>();
  readonly backgroundTasks = new Set<string>();
  readonly databaseFolder = mkdtempSync(join(tmpdir(), 'orva-phone-'));

  /** Writes a new file into the cache folder and returns its address. */
  addFile(extension: string, content: Uint8Array = Buffer.from(`sample ${extension}`)): string {
    const uri = `file:///cache/${crypto.randomUUID()}.${extension}`;
    this.files.set(uri, content);
    return uri;
  }

  readFile(address: string): Uint8Array {
    const content = this.files.get(address.startsWith('/') ? `file://${address}` : address);
    if (!content) throw new Error(`No such file: ${address}`);
    return content;
  }

  erase(): void {
    rmSync(this.databaseFolder, { recursive: true, force: true });
  }
}
