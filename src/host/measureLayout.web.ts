// What FlashList measures itself with in the browser (see metro.config.js). Its own function takes the distances as
// they look, also while a tab fades or slides. A list that renders meanwhile then lays out all rows anew and loses its
// place. Here a moving list has the measures of one at rest, as it does on a phone.
export * from '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web';

/** Where the rows begin, seen from the list's upper left corner, and how wide they are. */
export function measureFirstChildLayout(start: HTMLElement, list: HTMLElement) {
  const layout = { x: 0, y: 0, width: start.offsetWidth, height: start.offsetHeight };
  let element: Element | null = start;
  while (element instanceof HTMLElement && element !== list) {
    layout.x += element.offsetLeft;
    layout.y += element.offsetTop;
    element = element.offsetParent;
  }
  return layout;
}
