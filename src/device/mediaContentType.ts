/*
 * Finds a file's content type by its extension and answers questions about content types. A table
 * written by type is turned round once, when the module loads, and lookups use the turned one. The
 * functions take missing values and answer with an empty string or false.
 */
import { PLATFORM } from './appInfo';

/**
 * Extensions are in lower case, as the lookup is, and parted by single blanks. One listed under
 * two types would keep only the later type.
 */
const EXTENSIONS: Record<string, string> = {
  'application/msword': 'doc',
  'application/pdf': 'pdf',
  'application/vnd.ms-excel': 'xls',
  'application/vnd.ms-powerpoint': 'ppt',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation': 'pptx',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet': 'xlsx',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document': 'docx',
  'application/zip': 'zip',
  'audio/aac': 'aac',
  'audio/amr': 'amr',
  'audio/mp4': 'm4a',
  'audio/mpeg': 'mp3',
  'audio/ogg': 'ogg oga opus',
  'audio/wav': 'wav',
  'image/avif': 'avif',
  'image/bmp': 'bmp',
  'image/gif': 'gif',
  'image/heic': 'heic',
  'image/heif': 'heif',
  'image/jpeg': 'jpg jpeg jpe',
  'image/png': 'png',
  'image/svg+xml': 'svg',
  'image/tiff': 'tif tiff',
  'image/webp': 'webp',
  'text/csv': 'csv',
  'text/plain': 'txt',
  'text/vcard': 'vcf vcard',
  'video/3gpp': '3gp 3gpp',
  'video/3gpp2': '3g2',
  'video/mp4': 'mp4 m4v mp4v',
  'video/mpeg': 'mpeg mpg',
  'video/quicktime': 'mov qt',
  'video/webm': 'webm',
  'video/x-matroska': 'mkv',
  'video/x-msvideo': 'avi',
};

/**
 * 'jpg jpeg jpe' becomes three entries that lead to image/jpeg.
 */
const TYPES = new Map(
  Object.entries(EXTENSIONS).flatMap(([type, extensions]) =>
    extensions.split(' ').map((extension) => [extension, type]),
  ),
);

/** The content type that a file's extension stands for; empty for an unknown one. */
export function getContentType(uri?: string | null): string {
  const name = uri?.split('?')[0].split('/').pop() ?? '';
  // Without a dot lastIndexOf gives -1, so the whole name is looked up: "readme" is not in the map
  // and gives an empty string.
  return TYPES.get(name.slice(name.lastIndexOf('.') + 1).toLowerCase()) ?? '';
}

type Medium = { contentType?: string | null } | null;

export const isImage = (medium?: Medium): boolean => medium?.contentType?.startsWith('image') ?? false;
export const isVideo = (medium?: Medium): boolean => medium?.contentType?.startsWith('video') ?? false;
export const isMedia = (medium?: Medium): boolean => isImage(medium) || isVideo(medium);

/**
 * Indexed by PLATFORM, so each value that can take needs an entry here; without one the check
 * would throw for a non-empty type.
 */
const PLAYED: Record<string, readonly string[]> = {
  ANDROID: ['video/3gpp', 'video/mp4'],
  IOS: ['video/mp4', 'video/quicktime'],
};

/** Whether the device plays videos of this type as they come. */
export const isSupportedVideoFormat = (contentType?: string | null): boolean =>
  Boolean(contentType) && PLAYED[PLATFORM].includes(String(contentType));
