/*
 * Draws notifications as elements at the top of the page. The class holds the list and an open
 * flag, and changes to either end in render, which rebuilds everything from them. Presses on a
 * card's content or action buttons go to onPress, and the card stays until remove is called.
 */
import { DEFAULT_ACTION, type NotificationCategory, type NotificationData } from './notificationTypes';
import { appendButton, appendElement } from './systemDialog';

const HEADS_UP_MS = 5000;
/**
 * The section lets clicks through to the page beneath; cards and the handle turn pointer events on
 * again for themselves.
 */
const SHADE =
  'position:fixed;top:0;left:0;right:0;z-index:99998;max-height:100%;overflow:auto;pointer-events:none;font:14px/1.4 sans-serif;color:#1f1f1f';
const CARD =
  'position:relative;margin:8px;padding:12px 16px;border-radius:24px;background:#f1f3f9;box-shadow:0 2px 8px rgba(0,0,0,.35);pointer-events:auto';
const BUTTON = 'border:0;background:none;padding:0;font:inherit;color:inherit;text-align:left;cursor:pointer';
const HANDLE = `${BUTTON};display:block;margin:0 auto;padding:0 12px;border-radius:8px;background:#1f1f1f;color:#fff;font-size:11px;pointer-events:auto`;

export interface ShownNotification {
  id: string;
  title: string;
  body: string;
  sound?: string;
  data: NotificationData;
  actions: NotificationCategory['actions'];
  isPush: boolean;
}

/** The browser's notification shade. A new notification shows for a few seconds, then waits behind a handle. */
export class NotificationShade {
  shown: ShownNotification[] = [];
  private readonly element = appendElement(document.body, 'section', SHADE);
  private isOpen = false;
  private closeTimer?: ReturnType<typeof setTimeout>;

  constructor(private readonly onPress: (notification: ShownNotification, actionId: string) => void) {
    this.element.setAttribute('aria-label', 'Notification shade');
  }

  add(notification: ShownNotification): void {
    // Newest first.
    this.shown = [notification, ...this.shown];
    this.setOpen(true);
    // Must follow setOpen, which clears the previous timer. A second notification after 3 seconds
    // thus keeps the shade open until second 8.
    this.closeTimer = setTimeout(() => this.setOpen(false), HEADS_UP_MS);
  }

  remove(id: string): void {
    this.shown = this.shown.filter((notification) => notification.id !== id);
    this.render();
  }

  setOpen(isOpen: boolean): void {
    // Using the handle also cancels the pending close, so a shade reopened by hand stays open.
    clearTimeout(this.closeTimer);
    this.isOpen = isOpen;
    this.render();
  }

  private render(): void {
    this.element.replaceChildren();
    // With nothing to show, the handle goes too.
    if (this.shown.length === 0) return;
    if (this.isOpen) this.shown.forEach((notification) => this.renderCard(notification));
    const label = this.isOpen ? 'Hide notifications' : `Notifications: ${this.shown.length}`;
    appendButton(this.element, label, () => this.setOpen(!this.isOpen), HANDLE);
  }

  private renderCard(notification: ShownNotification): void {
    const press = (actionId: string) => () => this.onPress(notification, actionId);
    const card = appendElement(this.element, 'article', CARD);
    // The action buttons sit beside this button, not inside it, so pressing one doesn't also
    // trigger the default action.
    const content = appendButton(card, '', press(DEFAULT_ACTION), `${BUTTON};display:block;width:90%`);
    appendElement(content, 'div', 'font-size:12px;color:#5f6368', 'Orva');
    appendElement(content, 'div', 'font-weight:bold', notification.title);
    appendElement(content, 'div', 'max-height:4.2em;overflow:hidden', notification.body);
    for (const { id, title } of notification.actions) {
      appendButton(card, title, press(id), `${BUTTON};margin:10px 24px 0 0;color:#0b57d0;font-weight:bold`);
    }
    const corner = `${BUTTON};position:absolute;top:6px;right:10px;padding:6px`;
    appendButton(card, '✕', () => this.remove(notification.id), corner).setAttribute('aria-label', 'Dismiss');
  }
}
