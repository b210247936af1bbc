import { SnackbarUtil } from '../components/overlays/SnackbarUtil';

/** The refused records that the user knows of. They are sent again with every push. */
const reported = new Set<string>();
let lastReport = '';

const isShown = (text: string): boolean => SnackbarUtil.queue.some(({ message }) => message === text);

/** Several records may be refused together, such as those of a bulk edit. */
export function reportOnce(text: string): void {
  if (!isShown(text)) SnackbarUtil.showSnackbar(text);
}

/** Reports a record that the service does not accept, and that stays unsent. After an import, about one at a time. */
export function reportUnsent(record: object, text: string): void {
  const content = JSON.stringify(record);
  if (reported.has(content) || isShown(lastReport)) return;
  reported.add(content);
  lastReport = text;
  SnackbarUtil.showSnackbar(text);
}
