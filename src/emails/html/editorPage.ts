/*
 * Builds the HTML page of the rich-text editor with its toolbar, style and script. The page posts
 * editorReady, the app answers with configureEditor, and loading the contents posts the first
 * emitTextChange; later edits post further ones. Toolbar taps and inserted text go through run,
 * which puts the cursor back before it acts.
 */
import { translate } from '../../i18n/translate';
import { colors } from '../../theme/palette';
import { buildPage } from './safeHtml';

/**
 * The first item serves as the button's value, as the command name for document.execCommand and
 * queryCommandState, and as the end of a translation key such as email.editor.bold. A new tool has
 * to fit all of these.
 */
const TOOLS = [
  ['bold', '<b>B</b>'],
  ['italic', '<i>I</i>'],
  ['underline', '<u>U</u>'],
  ['insertUnorderedList', '•'],
  ['insertOrderedList', '1.'],
  ['undo', '↶'],
  ['redo', '↷'],
] as const;

/**
 * The toolbar gets no display value here, since one would override the hidden attribute that the
 * script sets. The blank class shows the aria-label as the placeholder text.
 */
const style = () => `
html, body { height: 100%; margin: 0; }
body { display: flex; flex-direction: column; font: 16px/1.4 sans-serif; color: ${colors.colorGray110}; }
#toolbar { padding: 4px 8px 0; white-space: nowrap; }
#toolbar button { width: 40px; height: 36px; border: 0; border-radius: 6px; background: none; font: inherit; color: ${colors.colorGray90}; }
#toolbar button[aria-pressed='true'] { background: ${colors.colorGray30}; }
#editor { flex: 1; padding: 8px 16px; overflow: auto; outline: 0; overflow-wrap: anywhere; }
#editor.blank::before { content: attr(aria-label); position: absolute; color: ${colors.colorGray80}; pointer-events: none; }
#editor p { margin: 0 0 0.75em; }
#editor img { max-width: 100%; }
`;

/**
 * editorReady is sent last because the reply needs the listener and the handlers in place. An
 * emptied editor is posted as an empty paragraph, since useEditorController ignores an empty
 * payload. Undo has two paths: right after a template has replaced typed text, the contents equal
 * the noted replacement and the former nodes are put back; once something more is typed they
 * differ, and the browser's own undo runs.
 */
const SCRIPT = `
const editor = document.getElementById('editor');
const toolbar = document.getElementById('toolbar');
const send = (type, payload) => post(JSON.stringify({ type, payload }));
// Where the cursor was; a sheet of the app takes the focus before its choice is inserted.
let cursor = null;
// The browser's undo history does not record the app's replacements, such as a template over typed text.
const replacements = [];

function emitChange() {
  editor.classList.toggle('blank', !editor.textContent && !editor.querySelector('img, li'));
  send('emitTextChange', editor.innerHTML || '<p><br></p>');
}

function run(command, value) {
  if (command === 'undo' && replacements.at(-1)?.html === editor.innerHTML) return undoReplacement();
  const range = cursor;
  editor.focus();
  const selection = getSelection();
  if (range) {
    selection.removeAllRanges();
    selection.addRange(range);
  } else {
    selection.selectAllChildren(editor.lastElementChild || editor);
    selection.collapseToEnd();
  }
  document.execCommand(command, false, value);
  noteCursor();
}

function noteCursor() {
  const selection = getSelection();
  if (!selection.rangeCount || !editor.contains(selection.anchorNode)) return;
  cursor = selection.getRangeAt(0).cloneRange();
  for (const button of toolbar.children) button.setAttribute('aria-pressed', document.queryCommandState(button.value));
}

function loadContents(html) {
  editor.innerHTML = html;
  cursor = null;
  emitChange();
}

function setContents(html) {
  const formerNodes = [...editor.childNodes];
  loadContents(html);
  replacements.push({ formerNodes, html: editor.innerHTML });
}

function undoReplacement() {
  editor.replaceChildren(...replacements.pop().formerNodes);
  cursor = null;
  emitChange();
}

const handlers = {
  configureEditor({ placeholder, readOnly, showToolbar, startContents }) {
    editor.setAttribute('aria-label', placeholder);
    editor.contentEditable = !readOnly;
    toolbar.hidden = readOnly || showToolbar === false;
    loadContents(startContents);
  },
  insertContents: (text) => run('insertText', text),
  setContents,
};

document.addEventListener('selectionchange', noteCursor);
editor.addEventListener('input', emitChange);
editor.addEventListener('click', (event) => event.preventDefault());
// Markup gets in only through the app's filter.
editor.addEventListener('drop', (event) => event.preventDefault());
editor.addEventListener('paste', (event) => {
  event.preventDefault();
  document.execCommand('insertText', false, event.clipboardData.getData('text/plain'));
});
toolbar.addEventListener('mousedown', (event) => event.preventDefault());
toolbar.addEventListener('click', ({ target }) => target.closest('button') && run(target.closest('button').value));
listen((data) => {
  const { type, payload } = JSON.parse(data);
  handlers[type](payload);
});
send('editorReady');
`;

/** The rich-text editor: one page that needs no network. */
export function buildEditorPage(): string {
  const buttons = TOOLS.map(
    ([command, face]) =>
      `<button value="${command}" aria-label="${translate(`email.editor.${command}`)}">${face}</button>`,
  );
  // The toolbar is hidden and the text can't be edited until configureEditor arrives. The
  // controller sends null for showToolbar, which shows the toolbar, because it takes false or
  // readOnly to hide it.
  const body = `<div id="toolbar" role="toolbar" hidden>${buttons.join('')}</div><div id="editor" role="textbox" aria-multiline="true"></div>`;
  // The script looks up its elements as it starts, which works because buildPage runs it at
  // DOMContentLoaded.
  return buildPage({ style: style(), body, script: SCRIPT });
}
