/**
 * A whole web address: host name and top-level domain, no port, path or query. The stop between the labels is
 * literal: were it any character, long input would be tried in endless combinations.
 */
export const WEBSITE_REGEX =
  '^(https?://)?([a-zA-Z0-9]([a-zA-ZäöüÄÖÜ0-9-]{0,61}[a-zA-Z0-9])?\\.)+[a-zA-Z]{2,24}/?$';
