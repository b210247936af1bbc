/*
 * Shows the greetings as radio rows, with a link below them for recording a new one. The hook
 * supplies the rows, the selected id and the choose callback, so the screen keeps no state of its
 * own. A press goes one of two ways: back through the hook to change the preferred greeting, or to
 * the greeting screen, in editing mode for a listed greeting and in recording mode for a new one.
 */
import { StyleSheet } from 'react-native';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import Divider from '../../../components/Divider.component';
import ListItem from '../../../components/listItem/ListItem.component';
import {
  LeadingIcon,
  TrailingActivityIndicator,
  TrailingChevron,
} from '../../../components/listItem/ListItemParts';
import Page from '../../../components/Page.component';
import Pressable from '../../../components/Pressable.component';
import { Column, Row } from '../../../components/RowOrColumn.component';
import SectionDivider from '../../../components/SectionDivider.component';
import { ifIOS } from '../../../device/appInfo';
import { translate, translateNode } from '../../../i18n/translate';
import { NavigationShortcuts } from '../../../navigation/NavigationShortcuts';
import { LearningPicture } from '../../../static/images/callSettingsPictures';
import { spacing } from '../../../theme/DesignSystem';
import { colors } from '../../../theme/palette';
import { Typography } from '../../../theme/Typography';
import { fillPage, Spacer, TextLink } from '../settingsParts';
import {
  checkCustomGreetingLabel,
  TEMPORARY_GREETING_ID,
  type VoicemailGreetingRecord,
} from './greetingList';
import { useGreetingList } from './useGreetingList';

const TIPS = 'voicemailGreeting.voicemailListTips';

type RowProps = { greeting: VoicemailGreetingRecord; isSelected: boolean; onChoose: () => void };

/**
 * The row has two press targets. The radio chooses the greeting, while the rest of the row opens
 * it for editing. The built-in greeting has an empty id and so nothing to edit: there the whole
 * row chooses, and no chevron is shown.
 */
function GreetingRow({ greeting, isSelected, onChoose }: RowProps) {
  const { id, name, file, duration, transcription } = greeting;
  // The temporary id is known to this app alone, so it must reach neither an edit nor a choice.
  // Both press targets are therefore disabled and a spinner takes the place of the chevron until
  // the upload ends.
  const isUploading = id === TEMPORARY_GREETING_ID;
  // A greeting may come without a file or with a null duration. Both are handed on as undefined.
  const edit = () =>
    NavigationShortcuts.showVoicemailGreeting({
      customGreetingLabel: name,
      voicemailUrl: file?.url,
      voicemailGreetingId: id,
      storedDuration: duration ?? undefined,
      transcription,
      isEditing: true,
    });
  return (
    <>
      <ListItem
        disabled={isUploading}
        leading={
          <Pressable
            accessibilityLabel={translate('settingsBusinessLine.controls.choose', { name })}
            accessibilityRole="radio"
            aria-checked={isSelected}
            disabled={isUploading}
            onPress={onChoose}
            trackId={AnalyticsEvents.UPDATE_PREFERRED_GREETING}
            trackMeta={{ type: id ? AnalyticsEvents.CUSTOM : AnalyticsEvents.DEFAULT }}
            type="opacity"
          >
            <LeadingIcon
              color={isSelected ? colors.colorLink : colors.colorGray70}
              name={isSelected ? 'circle_checkmark' : 'circle'}
            />
          </Pressable>
        }
        onPress={id ? edit : onChoose}
        title={name}
        titleType={isSelected ? 'link' : 'normal'}
        trackId={`${AnalyticsEvents.EDIT} ${AnalyticsEvents.VOICEMAIL_GREETING}`}
        trailing={isUploading ? <TrailingActivityIndicator /> : Boolean(id) && <TrailingChevron />}
      />
      <Divider />
    </>
  );
}

function Tips() {
  // The parts are taken by position: a first paragraph, then the text before, inside and after the
  // bold words. A translation that splits differently would put text in the wrong place.
  const [first, before, bold, after] = translateNode(`${TIPS}.tips`);
  return (
    <>
      <Divider />
      <Row padding="s3" style={styles.tips}>
        <LearningPicture />
        <Column flex={1} margin="0 0 0 s3">
          <Typography.body2 strong>{translate(`${TIPS}.title`)}</Typography.body2>
          <Typography.body2>{first}</Typography.body2>
          <Typography.body2>
            {before}
            <Typography.body2 strong>{bold}</Typography.body2>
            {after}
          </Typography.body2>
          <Typography.caption italic style={styles.subtitle} type="subtle">
            {translate(`${TIPS}.subtitle`, { platform: ifIOS('iOS', 'Android') })}
          </Typography.caption>
        </Column>
      </Row>
    </>
  );
}

export default function VoicemailGreetingListScreen() {
  const { rows, selectedId, hasLoadFailed, choose } = useGreetingList();
  // The rows include a greeting that is still uploading, so its name counts too: with "Custom
  // greeting 1" on its way, the next proposal ends in 2.
  const record = () =>
    NavigationShortcuts.showVoicemailGreeting({
      customGreetingLabel: checkCustomGreetingLabel(rows),
      newRecording: true,
    });
  // A failed load only adds a notice on top. The rows below it stay usable, and there is at least
  // the standard one, since the row builder puts it first even for an empty list.
  return (
    <Page contentContainerStyle={fillPage} isScrollView>
      {hasLoadFailed && (
        <SectionDivider description={translate('settingsBusinessLine.failures.greetingList')} />
      )}
      {rows.map((greeting) => (
        <GreetingRow
          greeting={greeting}
          isSelected={greeting.id === selectedId}
          key={greeting.id}
          onChoose={() => choose(greeting.id)}
        />
      ))}
      <Row padding="s1 s5">
        <TextLink
          icon="add"
          onPress={record}
          text={translate('voicemailGreeting.addGreeting')}
          trackId={AnalyticsEvents.ADD_CUSTOM_VOICEMAIL_GREETING}
        />
      </Row>
      <Spacer />
      <Tips />
    </Page>
  );
}

const styles = StyleSheet.create({
  tips: { backgroundColor: colors.colorGray10 },
  subtitle: { marginTop: spacing.s1 },
});
