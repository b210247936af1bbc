import { useRef, useState } from 'react';
import type { HtmlViewHandle } from '../../host/htmlViewTypes';
import { translate } from '../../i18n/translate';
import { logError } from '../../utils/logError';
import { cleanHtml, isBlankDocument } from './safeHtml';

function parseMessage(data: string): { type?: string; payload?: unknown } | null {
  try {
    return JSON.parse(data);
  } catch {
    // The parser's message would quote the e-mail.
    logError('The editor posted something that is not JSON');
    return null;
  }
}

const orEmpty = (html: string): string => (isBlankDocument(html) ? '' : html);

/**
 * The app's side of the rich-text editor. It holds the contents from the start and hands them to the page whenever
 * that reports ready, so nothing depends on when the page loads.
 */
export function useEditorController(startContents?: string | null) {
  const editorRef = useRef<HtmlViewHandle>(null);
  const [editorContents, setEditorContents] = useState(() => orEmpty(cleanHtml(startContents ?? '')));
  const [openedContents, setOpenedContents] = useState(editorContents);
  /** Whether the page is about to return the opened contents, which it writes in its own way. */
  const isOpening = useRef(false);
  const postToEditor = (type: string, payload: unknown) =>
    editorRef.current?.postMessage(JSON.stringify({ type, payload }));

  const onMessage = (data: string) => {
    const { type, payload } = parseMessage(data) ?? {};
    if (type === 'editorReady') {
      isOpening.current = editorContents === openedContents;
      postToEditor('configureEditor', {
        placeholder: translate('email.bodyPlaceholder'),
        readOnly: false,
        showToolbar: null,
        startContents: cleanHtml(editorContents),
      });
    } else if (type === 'emitTextChange') {
      if (!payload || typeof payload !== 'string') return;
      if (isOpening.current) setOpenedContents(orEmpty(payload));
      isOpening.current = false;
      setEditorContents(orEmpty(payload));
    } else if (type && type !== 'console') logError(`Bad postMessage provided for Editor: ${type}`);
  };

  const replaceAllContents = (html = '') => {
    const clean = cleanHtml(html);
    setEditorContents(orEmpty(clean));
    postToEditor('setContents', clean);
  };

  return {
    /** Empty for a blank document. */
    editorContents,
    /** The same as it was opened, to be compared with. */
    openedContents,
    editorProps: { editorRef, onMessage },
    insertContentAtCursor: (text = '') => postToEditor('insertContents', text),
    replaceAllContents,
  };
}

export type EditorController = ReturnType<typeof useEditorController>;
