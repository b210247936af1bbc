import { FilterXSS, getDefaultWhiteList } from 'xss';
import { randomUuid } from '../../host/digest';
import { PAGE_BRIDGE } from '../../host/htmlViewTypes';

const LAYOUT_ATTRIBUTES = ['align', 'bgcolor', 'cellpadding', 'cellspacing', 'dir', 'style'];

function createFilter(): FilterXSS {
  // Players would load and start by themselves.
  const { audio: _audio, video: _video, ...tags } = getDefaultWhiteList();
  return new FilterXSS({
    whiteList: Object.fromEntries(
      Object.entries(tags).map(([tag, attributes = []]) => [tag, [...attributes, ...LAYOUT_ATTRIBUTES]]),
    ),
    stripIgnoreTag: true,
    stripIgnoreTagBody: ['script', 'style', 'title', 'svg', 'iframe', 'object', 'textarea'],
  });
}

let filter: FilterXSS | undefined;

/** A bracket that begins no tag, comment or declaration, as in "5 < 6", "<ann@x.example>" or "<https://x.example>". */
const PLAIN_BRACKET = /<(?!\/?[a-z][a-z0-9-]*(?::[a-z][a-z0-9-]*)?[\s/>]|[!?][a-z[-])/gi;

/** Keeps only harmless tags, attributes, styles and addresses. In a text without tags, line breaks become breaks. */
export function cleanHtml(html: string): string {
  filter ??= createFilter();
  const escaped = html.replace(PLAIN_BRACKET, '&lt;');
  return filter.process(/<[a-z][^<]*>/i.test(escaped) ? escaped : escaped.replace(/\r?\n/g, '<br>'));
}

/** Whether nothing would be seen: no text and no picture. */
export const isBlankDocument = (html: string): boolean =>
  html.replace(/<(?!img)[^<>]*>|&nbsp;/gi, '').trim() === '';

interface Page {
  style: string;
  body: string;
  script: string;
}

/** A document in which only the given script runs and only pictures are loaded, should anything pass the filter. */
export function buildPage({ style, body, script }: Page): string {
  const nonce = randomUuid();
  const policy = `default-src 'none'; script-src 'nonce-${nonce}'; style-src 'unsafe-inline'; img-src https: http: data:; form-action 'none'; base-uri 'none'`;
  // The script stands before the body, where a tag that the body leaves open can't swallow it.
  return `<!doctype html><html><head><meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="${policy}">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>${style}</style>
<script nonce="${nonce}">addEventListener('DOMContentLoaded', () => {${PAGE_BRIDGE}${script}});</script>
</head><body>${body}</body></html>`;
}
