/*
 * Draws the explanation for one permission type: a title, a description, numbered steps and a
 * button that leads to the system settings. The texts come from `getPermissionPlacholderContent`,
 * and a type without content draws nothing. The component can stand in a page or in a bottom
 * sheet; `showPermissionPlaceholder` opens such a sheet and passes its close callback on as
 * `handleClose`.
 */
import { StyleSheet } from 'react-native';
import { ifIOS, isAndroid } from '../device/appInfo';
import { getPermissionPlacholderContent, type PermissionType } from '../device/permissionContent';
import { openSettings } from '../host/permissions';
import { translate } from '../i18n/translate';
import { Typography } from '../theme/Typography';
import Button from './Button.component';
import { BottomSheetService } from './overlays/BottomSheetService';
import { Column, Row } from './RowOrColumn.component';

type Props = {
  type: PermissionType;
  isBottomSheet?: boolean;
  hideButton?: boolean;
  /** Closes the sheet around the explainer. */
  handleClose?: () => void;
};

/** Explains a refused permission and leads to the app's page in the system settings. */
export default function PermissionPlaceholder({ type, isBottomSheet, hideButton, handleClose }: Props) {
  const content = getPermissionPlacholderContent(type);
  if (!content) return null;

  const showSettings = () => {
    // On Android the sheet closes before the settings open; on other platforms it stays open.
    // Outside a sheet there may be nothing to close, hence the optional call.
    if (isAndroid()) handleClose?.();
    void openSettings();
  };

  // Steps are numbered from 1 although `index` starts at 0. Their text is also the React key, so
  // two steps of one type must not share a text.
  return (
    <Column center="horizontal" padding={isBottomSheet ? '0 s3 s4 s3' : 's6 s4'}>
      <Typography.header3 center strong>
        {content.title}
      </Typography.header3>
      <Column margin="s3 0">
        <Typography.body2 center type="subtle">
          {content.description}
        </Typography.body2>
      </Column>
      {content.steps.map(({ text }, index) => (
        <Row key={text} margin="s1 0">
          <Typography.body1>{`${index + 1}. ${text}`}</Typography.body1>
        </Row>
      ))}
      {!hideButton && (
        <Row margin="s3 0 0 0" style={styles.wide}>
          <Button
            full
            onPress={showSettings}
            text={translate(ifIOS('permissions.button.ios', 'permissions.button.android'))}
          />
        </Row>
      )}
    </Column>
  );
}

export function showPermissionPlaceholder(type: PermissionType): void {
  BottomSheetService.showBottomSheet({
    renderContent: ({ closeBottomSheet }) => (
      <PermissionPlaceholder handleClose={closeBottomSheet} isBottomSheet type={type} />
    ),
  });
}

const styles = StyleSheet.create({ wide: { alignSelf: 'stretch' } });
