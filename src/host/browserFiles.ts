import { baseName, type Folder } from './fileNames';

/**
 * Files live in Cache Storage under "folder/name". An address is a blob URL with that key appended, so the file can
 * still be found after a reload.
 */
const CACHE = 'orva-files';
const ADDRESS = /^blob:[^#]*#((?:documents|recordings|temporary)\/.+)$/;

const openCache = () => caches.open(CACHE);

export const addressOf = (key: string, content: Blob): string => `${URL.createObjectURL(content)}#${key}`;

export const keyOf = (folder: Folder, name: string): string =>
  `${folder}/${encodeURIComponent(baseName(name))}`;

export const keyIn = (address: string): string | undefined => ADDRESS.exec(address)?.[1];

export async function readKept(key: string): Promise<Blob | null> {
  const kept = await (await openCache()).match(`/${key}`);
  return kept ? kept.blob() : null;
}

export async function keep(key: string, content: Blob): Promise<string> {
  await (await openCache()).put(`/${key}`, new Response(content));
  return addressOf(key, content);
}

export async function forget(key: string): Promise<void> {
  await (await openCache()).delete(`/${key}`);
}

/** The content at an address: a stored file, or anything that the page may fetch. */
export async function readContent(address: string): Promise<Blob> {
  const key = keyIn(address);
  if (key) {
    const content = await readKept(key);
    if (!content) throw new Error('There is no such file');
    return content;
  }
  const response = await fetch(address);
  if (!response.ok) throw new Error(`The file was not served (status ${response.status})`);
  return response.blob();
}

export const nameIn = (address: string): string => decodeURIComponent(baseName(address));

export async function listKept(folder: Folder): Promise<string[]> {
  const keys = (await (await openCache()).keys()).map(({ url }) => new URL(url).pathname.slice(1));
  return keys.filter((key) => key.startsWith(`${folder}/`));
}

/** Stores a canvas as a JPEG in the temporary folder. */
export async function keepPicture(canvas: HTMLCanvasElement, name: string): Promise<string> {
  const content = await readContent(canvas.toDataURL('image/jpeg'));
  return keep(keyOf('temporary', `${Date.now()}-${name}.jpg`), content);
}

/** Saves a file's content to the browser's downloads, under the name in its address. */
export function offerDownload(address: string, content: Blob): void {
  const link = document.createElement('a');
  Object.assign(link, { href: URL.createObjectURL(content), download: nameIn(address) }).click();
}
