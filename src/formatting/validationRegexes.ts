/**
 * A bare web address: host name and top-level domain, no port, path or query. The dot between labels is escaped, or
 * long input would cause catastrophic backtracking.
 */
export const WEBSITE_REGEX =
  '^(https?://)?([a-zA-Z0-9]([a-zA-ZäöüÄÖÜ0-9-]{0,61}[a-zA-Z0-9])?\\.)+[a-zA-Z]{2,24}/?$';
