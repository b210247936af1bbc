import { ScrollView } from 'react-native';
import ActionList from '../ActionList.component';
import ActionSheetSubmenu from './ActionSheetSubmenu.component';
import type { SheetAction, SheetContentConfig } from './BottomSheetService';
import HeadlessSelect from './HeadlessSelect.component';
import { overlayTimings } from './overlayTimings';

type Props = { request: SheetContentConfig; closeBottomSheet: () => void };

const afterClosing = (action: () => unknown) => setTimeout(action, overlayTimings.runAction);

function SheetActionList({ request, closeBottomSheet }: Props) {
  const { onPress, closeAfter, minItemHeight, ...list } = request.actionList!;
  const press = (item: SheetAction) => {
    if (!closeAfter) closeBottomSheet();
    const { action } = item;
    if (onPress) {
      afterClosing(() => onPress(item));
    } else if (action) {
      afterClosing(async () => {
        try {
          await action();
        } finally {
          if (closeAfter) closeBottomSheet();
        }
      });
    }
  };
  return (
    <ScrollView nestedScrollEnabled>
      <ActionList {...list} minItemHeight={minItemHeight || undefined} onPress={press} />
    </ScrollView>
  );
}

/** The first kind of content that the request names. */
export default function SheetContent({ request, closeBottomSheet }: Props) {
  const { headlessSelect, actionSheetSubmenu, actionList, renderContent } = request;
  if (headlessSelect) {
    return (
      <HeadlessSelect
        closeBottomSheet={closeBottomSheet}
        isSearchable={headlessSelect.isSearchable}
        onSelect={(option) => {
          headlessSelect.onSelect?.(option);
          closeBottomSheet();
        }}
        options={headlessSelect.options}
      />
    );
  }
  if (actionSheetSubmenu) {
    return (
      <ActionSheetSubmenu
        {...actionSheetSubmenu}
        onPress={({ action }) => {
          closeBottomSheet();
          if (action) afterClosing(action);
        }}
      />
    );
  }
  if (actionList) return <SheetActionList closeBottomSheet={closeBottomSheet} request={request} />;
  return renderContent?.({ closeBottomSheet });
}
