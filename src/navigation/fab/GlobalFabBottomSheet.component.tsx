/*
 * Lays out two lists in a bottom sheet: general actions above, and below a divider and a heading
 * the ways to add a contact. A choice in either list goes through the same handler.
 */
import { useState } from 'react';
import { View } from 'react-native';
import ActionList from '../../components/ActionList.component';
import Divider from '../../components/Divider.component';
import type { SheetAction } from '../../components/overlays/BottomSheetService';
import { Row } from '../../components/RowOrColumn.component';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { getFabContactOptions, getFabOptions } from './fabOptions';

interface Props {
  /**
   * Only passed on to getFabOptions, which looks at the length, so the type of the rows doesn't
   * matter here.
   */
  appointmentTypes: readonly unknown[];
  closeBottomSheet: () => void;
}

const noInset = { paddingTop: 0 };

/** What the global action button offers; fixed for as long as it is shown. */
export function GlobalFabBottomSheet({ appointmentTypes, closeBottomSheet }: Props) {
  // The initializer runs on mount, so the entries don't shift under the user's finger if the phone
  // line or the appointment types change meanwhile.
  const [{ options, contactOptions }] = useState(() => ({
    options: getFabOptions(appointmentTypes),
    contactOptions: getFabContactOptions(),
  }));
  // Closing is asked for before the action runs, so the sheet is already on its way out when the
  // action opens a screen. An item without an action just closes the sheet.
  const choose = (item: SheetAction) => {
    closeBottomSheet();
    item.action?.();
  };
  return (
    <>
      <Row margin="s3 0 s1 s3" />
      <ActionList items={options} minItemHeight={spacing.s7} onPress={choose} style={noInset} />
      <View style={{ paddingHorizontal: spacing.s5 }}>
        <Divider />
      </View>
      <Row margin="s3 0 s1 s3">
        <Typography.overline type="titleAccent" weight="500">
          {translate('addContacts')}
        </Typography.overline>
      </Row>
      <ActionList items={contactOptions} minItemHeight={spacing.s7} onPress={choose} style={noInset} />
    </>
  );
}
