/*
 * Keeps files in browser storage as blobs, each under a key made from its folder and name. Callers
 * hold addresses, from which keyIn recovers the key of a kept file. Where it finds none, the size
 * and content are read through the address itself and deletion does nothing.
 */
import {
  addressOf,
  forget,
  keep,
  keyIn,
  keyOf,
  listKept,
  nameIn,
  readContent,
  readKept,
} from './browserFiles';
import type { Folder } from './fileNames';

export async function findFile(folder: Folder, name: string): Promise<string | null> {
  const key = keyOf(folder, name);
  const content = await readKept(key);
  // An empty blob is still truthy, so only a missing file gives null.
  return content && addressOf(key, content);
}

export async function listFiles(folder: Folder): Promise<{ name: string; address: string }[]> {
  const names = (await listKept(folder)).map(nameIn);
  const files = await Promise.all(
    names.map(async (name) => ({ name, address: await findFile(folder, name) })),
  );
  // A file that vanished between the listing and the read has no address and is left out.
  return files.flatMap(({ name, address }) => (address ? [{ name, address }] : []));
}

export const saveFile = async (address: string, folder: Folder, name: string): Promise<string> =>
  keep(keyOf(folder, name), await readContent(address));

export async function moveFile(address: string, folder: Folder, name: string): Promise<string> {
  const moved = await saveFile(address, folder, name);
  // A move onto its own key must not delete what was just saved.
  if (keyIn(moved) !== keyIn(address)) await deleteFile(address);
  return moved;
}

export async function deleteFile(address: string): Promise<void> {
  const key = keyIn(address);
  if (key) await forget(key);
}

export async function getFileSize(address: string): Promise<number | null> {
  const key = keyIn(address);
  const content = key ? await readKept(key) : await readContent(address);
  return content?.size ?? null;
}

export const openFileAs = async (address: string, name: string, type: string): Promise<Blob> =>
  new File([await readContent(address)], name, { type });

export async function readAsBase64(address: string): Promise<string> {
  const content = await readContent(address);
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    // Strips the data URL's header: "data:text/plain;base64,SGk=" becomes "SGk=".
    reader.onload = () => resolve(String(reader.result).replace(/^.*?,/, ''));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });
}

/** Prefixed with the time, because two picked files may have the same name. */
export const keepPicked = (address: string, name: string): Promise<string> =>
  saveFile(address, 'temporary', `${Date.now()}-${name}`);

export const lastingAddress = (address: string): string => keyIn(address) ?? address;
