import topLevelDomains from 'tlds';

const known = new Set(topLevelDomains);

/** A web address with a scheme, which the host needs to open it. */
export function formatUrl(url?: string | null): string {
  if (!url) return '';
  return /^https?:\/\//i.test(url) ? url : `http://${url}`;
}

/** Whether a text holds a web address: after a full stop a whole word that is a top-level domain. */
export const isValidUrl = (text?: string | null): boolean =>
  (text ?? '').match(/(?<=\w\.)[a-z]+(?!\w)/g)?.some((word) => known.has(word)) ?? false;
