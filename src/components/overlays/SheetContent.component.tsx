/*
 * Renders the content a sheet request names and ties each choice to the closing of the sheet. A
 * select reports its option and then closes; a submenu closes first and runs the action later; an
 * action list does either, depending on `closeAfter`. Presses that end the sheet go through
 * `choose`, so a double tap counts once.
 */
import { ScrollView } from 'react-native';
import { logError } from '../../utils/logError';
import ActionList from '../ActionList.component';
import type { SelectOption } from '../inputs/SelectOption';
import { VideoPlayer } from '../VideoPlayer.component';
import ActionSheetSubmenu from './ActionSheetSubmenu.component';
import type { SheetAction, SheetContentConfig, SubmenuCategory } from './BottomSheetService';
import HeadlessSelect from './HeadlessSelect.component';
import { overlayTimings } from './overlayTimings';

type Props = {
  request: SheetContentConfig;
  /** Runs the first choice only. */
  choose: (choice: () => void) => void;
  closeBottomSheet: () => void;
};

/**
 * The timer isn't tied to a component, so the action still runs once the sheet has unmounted.
 */
const afterClosing = (action: () => unknown) => setTimeout(action, overlayTimings.runAction);

/** Runs the action, then closes the sheet, even if the action failed. */
async function finish({ action }: SheetAction, closeBottomSheet: () => void): Promise<void> {
  try {
    // Awaiting keeps the sheet open until a promise settles, and brings its rejection to the same
    // catch as a direct throw.
    await action?.();
  } catch (error) {
    logError('A sheet action failed', error);
  } finally {
    closeBottomSheet();
  }
}

/** The first kind of content that the request names. */
function Content({
  request,
  choose,
  closeBottomSheet,
  handleVideoStart,
}: Props & { handleVideoStart?: () => void }) {
  const { headlessSelect, actionSheetSubmenu, actionList, renderContent } = request;

  if (headlessSelect) {
    const select = (option: SelectOption) => {
      headlessSelect.onSelect?.(option);
      closeBottomSheet();
    };
    return (
      <HeadlessSelect
        closeBottomSheet={closeBottomSheet}
        isSearchable={headlessSelect.isSearchable}
        onSelect={(option) => choose(() => select(option))}
        options={headlessSelect.options}
      />
    );
  }
  if (actionSheetSubmenu) {
    // `renderAbove` is taken out because the rest is spread as the menu's props.
    const { renderAbove, ...menu } = actionSheetSubmenu;
    const press = ({ action }: SubmenuCategory) => {
      closeBottomSheet();
      if (action) afterClosing(action);
    };
    return (
      <>
        {renderAbove?.({ closeBottomSheet })}
        <ActionSheetSubmenu
          {...menu}
          handleVideoStart={handleVideoStart}
          onPress={(category) => choose(() => press(category))}
        />
      </>
    );
  }
  if (actionList) {
    const { onPress, closeAfter, minItemHeight, ...list } = actionList;
    const press = (item: SheetAction) => {
      if (!closeAfter) closeBottomSheet();
      // A list's `onPress` replaces the items' own actions. With `closeAfter` nothing here closes
      // the sheet in that case; the caller has to.
      if (onPress) afterClosing(() => onPress(item));
      else if (item.action)
        afterClosing(() => (closeAfter ? finish(item, closeBottomSheet) : item.action?.()));
    };
    // If the press leaves the sheet open, further presses are accepted.
    const staysOpen = (item: SheetAction) => closeAfter && (onPress || !item.action);
    // A `minItemHeight` of 0 is passed on as undefined, like a missing one.
    return (
      <ScrollView nestedScrollEnabled>
        <ActionList
          {...list}
          minItemHeight={minItemHeight || undefined}
          onPress={(item) => (staysOpen(item) ? press(item) : choose(() => press(item)))}
        />
      </ScrollView>
    );
  }
  return renderContent?.({ closeBottomSheet });
}

export default function SheetContent(props: Props) {
  const { videoPlayer } = props.request;
  // Without a player `handleVideoStart` stays undefined. With one, the content is rendered inside
  // it and receives its start function.
  if (!videoPlayer) return <Content {...props} />;
  return (
    <VideoPlayer {...videoPlayer} onClose={props.closeBottomSheet}>
      {(start) => <Content {...props} handleVideoStart={start} />}
    </VideoPlayer>
  );
}
