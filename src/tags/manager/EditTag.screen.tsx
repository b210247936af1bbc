/*
 * Edits the name and description of one stored tag, or deletes it. The outer component reads the
 * tag from the database and mounts the editor only once there is one. The editor lays the typed
 * values over that live record, sends just those on saving, and leaves when the service has
 * accepted them. Deletion differs: it leaves as soon as the request has been made.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Form from '../../components/Form.component';
import Input from '../../components/inputs/Input.component';
import MultilineInput from '../../components/inputs/MultilineInput.component';
import Pressable from '../../components/Pressable.component';
import type { Tag } from '../../database/models/Tag';
import { useRecord } from '../../database/useObservable';
import { confirm } from '../../device/confirm';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationService } from '../../navigation/NavigationService';
import { useAskBeforeLeaving } from '../../navigation/useAskBeforeLeaving';
import { useBackWhenGone } from '../../navigation/useBackWhenGone';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { useRunOnce } from '../../utils/useRunOnce';
import { requestTagDeletion, saveTag } from '../changeTags';

const MAX_NAME_LENGTH = 100;

function EditTagScreen({ tag }: { tag: Tag }) {
  const navigation = useNavigation();
  // Only what was typed: the other field follows a colleague's change.
  const [edited, setEdited] = useState<Partial<Pick<Tag, 'name' | 'description'>>>({});
  // Typed values win because they are spread last. If only the description was typed as "x" and
  // the stored name changes from A to B, the fields show B and "x".
  const { name, description } = { name: tag.name, description: tag.description, ...edited };
  const [isSaving, setIsSaving] = useState(false);
  useAskBeforeLeaving({
    input: [name, description],
    opened: [tag.name, tag.description],
  });

  // The editor stays until the service has the tag, so that a failure loses nothing that was typed.
  const handleSave = useRunOnce(async () => {
    Analytics.trackClick(`${AnalyticsEvents.EDIT_TAG} ${AnalyticsEvents.SUBMIT}`);
    setIsSaving(true);
    // Untouched fields are left out, so saving a description does not send an old name along. The
    // id given here is the service's number, not the local id.
    const isSaved = await saveTag({ id: tag.tagId, ...edited });
    // After success this stays true, which keeps the save button disabled while the page closes. A
    // failure enables it again for another attempt.
    setIsSaving(isSaved);
    // The user may have left during the request. Going back then would close a different page.
    if (isSaved && navigation.isFocused()) NavigationService.back();
    return isSaved;
  });
  useHeaderActions({ rightAction: handleSave, disabled: isSaving });

  const confirmDelete = useRunOnce(async () => {
    const isConfirmed = await confirm({
      title: translate('deleteTag'),
      message: translate('deleteTagDialog'),
    });
    // Both a declined dialog and a missing connection keep the editor open, with what was typed
    // intact.
    if (!isConfirmed || !requestTagDeletion([tag])) return false;
    NavigationService.back();
    Analytics.trackClick(AnalyticsEvents.DELETE_TAG);
    return true;
  });

  return (
    <Form padded>
      <Input
        autoFocus
        maxLength={MAX_NAME_LENGTH}
        onChangeText={(text) => setEdited({ ...edited, name: text })}
        title={translate('editTagScreen.name')}
        value={name}
      />
      <MultilineInput
        label={translate('editTagScreen.description')}
        onChange={(text) => setEdited({ ...edited, description: text })}
        value={description}
      />
      <Pressable onPress={() => void confirmDelete()} style={styles.delete} type="opacity">
        <Typography.body1 type="destructive">{translate('editTagScreen.delete')}</Typography.body1>
      </Pressable>
    </Form>
  );
}

function EditTag({ tagId }: { tagId?: string }) {
  const tag = useRecord('Tags', tagId).value;
  useBackWhenGone(tag === null);
  // Mounting the editor only with a tag lets it read the fields without checks.
  return tag ? <EditTagScreen tag={tag} /> : null;
}

export const EditTagContainer = routeParams(EditTag);

const styles = StyleSheet.create({ delete: { alignSelf: 'center', padding: spacing.s3 } });
