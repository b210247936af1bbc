import type { ReactNode } from 'react';
import type { TextColorType } from '../../theme/Typography';
import type { ActionItem } from '../ActionListItem.component';
import type { IconName } from '../iconGlyphMap';
import type { SelectOption } from '../inputs/SelectOption';
import type { VideoRequest } from '../VideoPlayer.component';

type Close = () => void;

/** A row of a sheet's action list. */
export type SheetAction = ActionItem & {
  /** Runs after the sheet has closed. A row's own `onPress` leaves the sheet open. */
  action?: () => unknown;
};

/** A row of the nested menu. */
export interface SubmenuCategory {
  label: string;
  value: unknown;
  /** On the first row of a submenu: the title of its top bar. */
  title?: string;
  iconName?: IconName;
  iconSize?: number;
  selected?: boolean;
  type?: TextColorType;
  accentText?: string;
  subtext?: string;
  isVideo?: boolean;
  videoDuration?: string;
  trailing?: ReactNode;
  trackId?: string;
  trackMeta?: Record<string, unknown>;
  action?: () => void;
}

export interface SubmenuEntry {
  category: SubmenuCategory;
  options?: SubmenuList;
}

/** Entries, each of which may open a list of its own, or the rows at the end of the branch. */
export type SubmenuList = SubmenuEntry[] | SubmenuCategory[];

export interface SheetHeaderButton {
  label?: string;
  action?: () => void;
  /**
   * Runs the action with the press, so that a Save that follows at once finds the choice. Without it the action runs after
   * the sheet has closed, and can open another one.
   */
  isImmediate?: boolean;
  /** Milliseconds before the sheet begins to close. */
  delayClose?: number;
  shouldPersistOnAction?: boolean;
}

export interface SheetHeaderConfig {
  title?: string;
  isTitleFullWidth?: boolean;
  left?: SheetHeaderButton;
  right?: SheetHeaderButton;
}

/** The sheet's content. If several kinds are given, the first in this order is rendered. */
export interface SheetContentConfig {
  headlessSelect?: {
    options: SelectOption[];
    isSearchable?: boolean;
    onSelect?: (option: SelectOption) => void;
  };
  actionSheetSubmenu?: {
    items: SubmenuEntry[];
    topBarTitle?: string;
    /** Rendered above the menu. */
    renderAbove?: (sheet: { closeBottomSheet: Close }) => ReactNode;
    topBarType?: 'options' | 'both';
    paddingBottom?: number;
  };
  actionList?: {
    items: readonly SheetAction[];
    iconName?: IconName;
    largeHeader?: boolean;
    minItemHeight?: number;
    onPress?: (item: SheetAction) => void;
    /** Keeps the sheet open until the action has finished. */
    closeAfter?: boolean;
  };
  /** The video that the submenu's video rows play. The sheet closes with it. */
  videoPlayer?: VideoRequest;
  renderContent?: (sheet: { closeBottomSheet: Close }) => ReactNode;
}

export interface BottomSheetConfig extends SheetContentConfig {
  header?: SheetHeaderConfig;
  fullScreen?: boolean;
  isScrollView?: boolean;
  /** Milliseconds before the sheet slides up. */
  delayOpen?: number;
  dismissLabel?: string;
  /** Replaces closing: the sheet stays open until this function closes it. */
  dismissAction?: (sheet: { closeBottomSheet: Close }) => void;
  hideDismissButton?: boolean;
}

type Listener = (request: BottomSheetConfig | null) => void;

/** Opens the app's bottom sheet from anywhere. A new request replaces the current one. */
class BottomSheet {
  bottomSheet: BottomSheetConfig | null = null;

  private listener: Listener | null = null;

  private close: Close | null = null;

  addListener(listener: Listener, close: Close): void {
    this.listener = listener;
    this.close = close;
    // A request made before the container had mounted.
    if (this.bottomSheet) listener(this.bottomSheet);
  }

  removeListener(): void {
    this.listener = null;
  }

  showBottomSheet(request: BottomSheetConfig): void {
    this.bottomSheet = request;
    this.listener?.(request);
  }

  closeBottomSheet(): void {
    this.close?.();
  }

  /** Closes without the animation. */
  dismissBottomSheet(): void {
    this.bottomSheet = null;
    this.listener?.(null);
  }
}

export const BottomSheetService = new BottomSheet();
