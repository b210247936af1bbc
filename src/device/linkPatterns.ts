import topLevelDomains from 'tlds';

// Anybody can send a text, so every repetition that could backtrack over a long run of characters is bounded.
const EMAIL_ATOM = "[a-z0-9!#$%&'*+/=?^_`{|}~-]{1,64}";
const EMAIL_LABEL = '[a-z0-9](?:[a-z0-9-]{0,61}[a-z0-9])?';
const EMAIL_NAME = String.raw`(?:(?<![a-z0-9])${EMAIL_ATOM}(?:\.${EMAIL_ATOM}){0,15}|"(?:[^"\\\n]|\\.){0,64}")`;
const EMAIL_DOMAIN = String.raw`(?:(?:${EMAIL_LABEL}\.){1,15}${EMAIL_LABEL}|\[\d{1,3}(?:\.\d{1,3}){3}\])`;

// What follows an "@" or leads to one belongs to an e-mail address.
const HOST = String.raw`(?<!\w[.-]?|@)(?:\w[\w-]{0,62}\.){1,15}(?:${topLevelDomains.join('|')})\b(?![\w.%+-]{0,64}@)`;
// It runs to the next blank or full-width mark, less the sentence's punctuation. A pair of parentheses is its own.
const FULL_WIDTH = '、。，．：；！？～（）〈〉《》「」『』【】';
const CLOSING = String.raw`.,:;!?"'()[\]{}<>“”‘’«»…${FULL_WIDTH}`;
const PAIR = String.raw`\([^\s()${FULL_WIDTH}]{1,200}\)`;
const REST = String.raw`(?:[/?#](?:(?:[^\s()${FULL_WIDTH}]|${PAIR}){0,2000}(?:[^\s${CLOSING}]|${PAIR}))?)?`;

const GAP = String.raw`\s{0,2}`;
const TEN_DIGITS = String.raw`\+?${GAP}\d{0,2}${GAP}[(.]?${GAP}\d{3}${GAP}[)-.]{0,3}${GAP}\d{3}${GAP}[-.]?${GAP}\d{4}`;
// The beginning of "+49 1511 2345678" or "030 90182012".
const AREA = String.raw`(?:\+\d{1,3}\s?|0)\d{2,5}[\s/-]`;

// A part of a longer number would be somebody else's. Only an American number, or one of the greatest length, is known
// to be whole when a blank and more digits follow.
const NUMBER_START = String.raw`(?!\s)(?<!\d|\+\d{0,3}\s{0,2})`;
const WHOLE_NUMBER = String.raw`(?:(?!\(?0|\+[^1])${TEN_DIGITS}|${AREA}\d{8})(?!-?\d)`;
const OTHER_NUMBER = String.raw`(?:${TEN_DIGITS}|${AREA}\d{5,7})(?![^\S\n]{0,2}(?:-[^\S\n]{0,2})?\d|[./]\d)`;

/**
 * What can be pressed in a free text. Each pattern but `deepLinkExtractParts` has one group around its match. Web
 * addresses have to be found first, since they may hold a number or an e-mail address.
 */
export const linkPatterns = {
  deepLink: /(@@.*@.{1,200}@@)/,
  /** The groups are the link's target and its label. */
  deepLinkExtractParts: /@@(.*)@(.{1,200})@@/i,
  email: new RegExp(`(${EMAIL_NAME}@${EMAIL_DOMAIN})`),
  phone: new RegExp(`(${NUMBER_START}(?:${WHOLE_NUMBER}|${OTHER_NUMBER}))`),
  url: new RegExp(String.raw`((?:https?://)?${HOST}(?::\d+)?${REST})`),
};

/** All matches in their order, in any letter case. */
export const getPatternMatches = (pattern: RegExp, text?: string | null): string[] =>
  text?.match(new RegExp(pattern.source, 'gi')) ?? [];
