/*
 * Turns an ordered list of actions into a compact row, where the place in the list decides how an
 * action is offered. Later items become sheet entries through `sheetAction` when the sheet is
 * opened, not before. Both routes track `analyticsId` ahead of the action, but the first item's
 * event gets a suffix, so the same action can be told apart by where it was chosen.
 */
import { StyleSheet, View } from 'react-native';
import { Analytics } from '../analytics/Analytics';
import { translate } from '../i18n/translate';
import { spacing } from '../theme/DesignSystem';
import { useTheme } from '../theme/ThemeContext';
import Button from './Button.component';
import ButtonWithIcon from './ButtonWithIcon.component';
import type { IconName } from './iconGlyphMap';
import { BottomSheetService, type SheetAction } from './overlays/BottomSheetService';

export type ButtonGroupItem = {
  label: string;
  action: () => void;
  /** A click event that the group tracks before the action runs. */
  analyticsId?: string;
  /**
   * Used when the item comes first; `listIconName` takes its place when the item lands in the
   * sheet.
   */
  buttonIconName?: IconName;
  listIconName?: IconName;
  iconSize?: number;
  trackId?: string;
  trackMeta?: Record<string, unknown>;
};

/**
 * An icon of size 20 on the button becomes 26 in the sheet. An item without `iconSize` passes
 * undefined on.
 */
const SHEET_ICON_SCALE = 1.3;

const sheetAction = (item: ButtonGroupItem): SheetAction => ({
  value: item.label,
  iconName: item.listIconName,
  size: item.iconSize && SHEET_ICON_SCALE * item.iconSize,
  trackId: item.trackId,
  trackMeta: item.trackMeta,
  action: () => {
    if (item.analyticsId) Analytics.trackClick(item.analyticsId);
    item.action();
  },
});

/** The first action as a button; a second button opens the others in a sheet. */
export default function ButtonGroup({ items }: { items: ButtonGroupItem[] }) {
  const theme = useTheme();
  // An empty list renders nothing, and a single item leaves `others` empty, so the sheet button is
  // left out.
  const [first, ...others] = items;
  if (!first) return null;

  const runFirst = () => {
    // An ID of `save` is tracked as `save - Primary`. If the item also has a `trackId`, the button
    // tracks that as a second event after the action has run.
    if (first.analyticsId) Analytics.trackClick(`${first.analyticsId} - Primary`);
    first.action();
  };

  return (
    <View style={styles.row}>
      <View style={styles.first}>
        <Button
          iconName={first.buttonIconName}
          iconSize={first.iconSize}
          onPress={runFirst}
          text={first.label}
          trackId={first.trackId}
          trackMeta={first.trackMeta}
        />
      </View>
      {others.length > 0 && (
        <ButtonWithIcon
          accessibilityLabel={translate('more')}
          backgroundColor={theme.colors.gray20}
          borderRadius={theme.base.borderRadius}
          iconColor={theme.colors.gray80}
          name="more_tabbar_inactive"
          onPress={() =>
            BottomSheetService.showBottomSheet({ actionList: { items: others.map(sheetAction) } })
          }
          size={46}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  first: { paddingRight: spacing.s1 },
});
