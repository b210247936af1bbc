import { Directory, File, Paths } from 'expo-file-system';
import { baseName, type Folder } from './fileNames';

function directoryOf(folder: Folder): Directory {
  if (folder !== 'recordings') return folder === 'documents' ? Paths.document : Paths.cache;
  const directory = new Directory(Paths.document, folder);
  directory.create({ idempotent: true });
  return directory;
}

const fileAt = (folder: Folder, name: string) => new File(directoryOf(folder), baseName(name));

/** The address of a file in one of the app's folders; null when there is none of that name. */
export async function findFile(folder: Folder, name: string): Promise<string | null> {
  const file = fileAt(folder, name);
  return file.exists ? file.uri : null;
}

/** The files directly in one of the app's folders. */
export const listFiles = async (folder: Folder): Promise<{ name: string; address: string }[]> =>
  directoryOf(folder)
    .list()
    .filter((entry) => entry instanceof File)
    .map(({ name, uri }) => ({ name, address: uri }));

/** Copies a local or remote file into a folder, and returns the copy's address. */
export async function saveFile(address: string, folder: Folder, name: string): Promise<string> {
  const copy = fileAt(folder, name);
  if (/^https?:/i.test(address)) await File.downloadFileAsync(address, copy, { idempotent: true });
  else await new File(address).copy(copy, { overwrite: true });
  return copy.uri;
}

export async function moveFile(address: string, folder: Folder, name: string): Promise<string> {
  const target = fileAt(folder, name);
  await new File(address).move(target, { overwrite: true });
  return target.uri;
}

export async function deleteFile(address: string): Promise<void> {
  const file = new File(address);
  if (file.exists) file.delete();
}

/** The size in bytes; null when there is no such file. */
export async function getFileSize(address: string): Promise<number | null> {
  const file = new File(address);
  return file.exists ? file.size : null;
}

/**
 * Opens the file under another name and type. React Native cannot make a Blob of bytes; `fetch` reads just these
 * members.
 */
export const openFileAs = async (address: string, name: string, type: string): Promise<Blob> =>
  ({ name, type, bytes: () => new File(address).bytes() }) as unknown as Blob;

export const readAsBase64 = (address: string): Promise<string> => new File(address).base64();

/** A named address for a picked item that survives a restart. On Android the picker provides one. */
export const keepPicked = async (address: string, _name: string): Promise<string> => address;

/** The part of an address that is the same in the next run of the app. */
export const lastingAddress = (address: string): string => address;
