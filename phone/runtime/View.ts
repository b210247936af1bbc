export const WINDOW = { x: 0, y: 0, width: 400, height: 800 };
const DEFAULT_HEIGHT = 60;

export type Props = Record<string, unknown>;

/** A mounted native view. Its props include the flattened style. */
export class View {
  readonly tag: number;
  readonly name: string;
  /** React's handle, by which it routes the view's events. */
  readonly handle: unknown;
  props: Props = {};
  /** What the animation thread has set, over the props. */
  animatedProps: Props = {};
  parent?: View;
  children: View[] = [];
  /** The commands that the app has sent, such as `scrollTo`. */
  readonly commands: [name: string, ...args: unknown[]][] = [];

  constructor(tag: number, name: string, handle: unknown) {
    this.tag = tag;
    this.name = name;
    this.handle = handle;
  }

  get text(): string {
    return this.name === 'RCTRawText'
      ? String(this.props.text)
      : this.children.map(({ text }) => text).join('');
  }

  /** There is no layout: a view has the size that its style names, or a plausible one. */
  get size(): [width: number, height: number] {
    const { width, height, flex, flexGrow, top, bottom } = this.props;
    const fillsParent = flex || flexGrow || (top === 0 && bottom === 0);
    return [
      typeof width === 'number' ? width : WINDOW.width,
      typeof height === 'number' ? height : fillsParent ? WINDOW.height : DEFAULT_HEIGHT,
    ];
  }

  /** True for a screen under another one, and for a tab that is not selected. */
  get isHidden(): boolean {
    const { display, importantForAccessibility, activityState } = this.props;
    return display === 'none' || importantForAccessibility === 'no-hide-descendants' || activityState === 0;
  }

  /** This view and its ancestors, innermost first. */
  get path(): View[] {
    return [this, ...(this.parent?.path ?? [])];
  }

  /** This view and its descendants in drawing order, without the hidden ones. */
  shown(): View[] {
    return this.isHidden ? [] : [this, ...this.children.flatMap((child) => child.shown())];
  }
}
