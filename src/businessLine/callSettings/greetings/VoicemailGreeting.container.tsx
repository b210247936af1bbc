/*
 * Serves two screens from one route, chosen by a route parameter: one records a new greeting, the
 * other handles a stored one. Both share a body with the name field on top. The new greeting stays
 * in local state until the header action dispatches it, whereas a stored one sends its new name on
 * going back and is deleted from an overflow sheet. Neither waits for its dispatched action to
 * finish before it closes.
 */
import { useState, type ReactNode } from 'react';
import { Analytics } from '../../../analytics/Analytics';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import Form from '../../../components/Form.component';
import Input from '../../../components/inputs/Input.component';
import { BottomSheetService } from '../../../components/overlays/BottomSheetService';
import { Column } from '../../../components/RowOrColumn.component';
import { translate } from '../../../i18n/translate';
import { routeParams } from '../../../navigation/NavigationParameters.component';
import { NavigationService } from '../../../navigation/NavigationService';
import type { ParamsOf } from '../../../navigation/routeParams';
import type { RouteNames } from '../../../navigation/routes';
import { useAskBeforeLeaving } from '../../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../../navigation/useHeaderActions';
import { dispatch } from '../../../state/access';
import { Typography } from '../../../theme/Typography';
import { useRunOnce } from '../../../utils/useRunOnce';
import { useSaveOnBack } from '../../useSaveOnBack';
import { NoteBox, Spacer } from '../settingsParts';
import type { Take } from './greetingAudio';
import { DEFAULT_GREETING_ID } from './greetingList';
import { VoicemailGreetingActions } from './VoicemailGreetingActions';
import { VoicePreview, VoiceRecord } from './VoiceRecord.component';

type Props = ParamsOf<typeof RouteNames.VOICEMAIL_GREETING>;

/**
 * The literal tuple type lets each entry form a checked translation key such as
 * voicemailGreeting.tips.tip1.
 */
const TIPS = ['tip1', 'tip2', 'tip3'] as const;

type BodyProps = {
  name: string;
  onNameChange: (name: string) => void;
  /**
   * Set for the default greeting, whose name is shown but cannot be edited.
   */
  isNameFixed?: boolean;
  children: ReactNode;
};

const VoicemailGreetingScreen = ({ name, onNameChange, isNameFixed, children }: BodyProps) => (
  <Form>
    <Column padding="s1 s3">
      <Input
        disabled={isNameFixed}
        onChangeText={onNameChange}
        title={translate('voicemailGreeting.inputTitle')}
        value={name}
      />
    </Column>
    {children}
  </Form>
);

function NewGreetingScreen({ customGreetingLabel = '' }: Props) {
  const [name, setName] = useState(customGreetingLabel);
  // Null means nothing has been recorded yet, and this alone switches between recorder and
  // preview. Choosing to overwrite sets it back to null, which brings the recorder back while the
  // typed name stays.
  const [take, setTake] = useState<Take | null>(null);
  useAskBeforeLeaving({ input: { name, take }, opened: { name: customGreetingLabel } });

  const save = useRunOnce(async () => {
    // The header action is disabled without a take, but the check is still needed to narrow the
    // type before its file and duration are read.
    if (!take) return false;
    dispatch(
      VoicemailGreetingActions.addTemporaryVoicemailGreeting({
        fileUrl: take.file,
        name,
        duration: take.duration,
      }),
    );
    NavigationService.back();
    return true;
  });
  // A name made of spaces alone counts as empty here. The name is trimmed just for this test and
  // is dispatched as typed.
  useHeaderActions({ rightAction: save, disabled: !take || !name.trim() });

  return (
    <VoicemailGreetingScreen name={name} onNameChange={setName}>
      {take ? (
        <VoicePreview durationMs={take.duration} onOverwrite={() => setTake(null)} source={take.file} />
      ) : (
        <VoiceRecord onRecordingComplete={setTake} />
      )}
      <Spacer />
      <NoteBox>
        <Typography.body2 strong>{translate('voicemailGreeting.tips.title')}</Typography.body2>
        {TIPS.map((tip) => (
          <Typography.body2 key={tip}>{`• ${translate(`voicemailGreeting.tips.${tip}`)}`}</Typography.body2>
        ))}
      </NoteBox>
    </VoicemailGreetingScreen>
  );
}

/**
 * Opens a sheet whose single entry deletes the greeting and then leaves the screen, as there is
 * nothing left to show. The click on the overflow is tracked even if the sheet is dismissed.
 */
function showOverflow(voicemailGreetingId: string): void {
  const { DELETE, VOICEMAIL_GREETING, VOICEMAIL_GREETING_OVERFLOW } = AnalyticsEvents;
  const action = () => {
    dispatch(VoicemailGreetingActions.deleteVoicemailGreeting({ voicemailGreetingId }));
    NavigationService.back();
  };
  Analytics.trackClick(VOICEMAIL_GREETING_OVERFLOW);
  BottomSheetService.showBottomSheet({
    actionList: {
      items: [
        {
          value: translate('delete'),
          iconName: 'trash',
          trackId: `${DELETE} ${VOICEMAIL_GREETING}`,
          trackMeta: { source: VOICEMAIL_GREETING_OVERFLOW },
          action,
        },
      ],
    },
  });
}

/** Going back sends an edited name. */
function StoredGreetingScreen({
  customGreetingLabel = '',
  storedDuration = 0,
  transcription,
  voicemailUrl,
  ...props
}: Props) {
  const voicemailGreetingId = props.voicemailGreetingId ?? '';
  // The default greeting is recognised by its id and not by its label. It has a fixed name, and
  // the header is told about it too.
  const isDefault = voicemailGreetingId === DEFAULT_GREETING_ID;
  // Null means the name was not touched, so the stored label is shown. An empty string is an edit
  // in its own right: clearing the field leaves it empty and does not bring the label back.
  const [editedName, setEditedName] = useState<string | null>(null);
  useAskBeforeLeaving({ input: editedName ?? customGreetingLabel, opened: customGreetingLabel });

  const rename = () => {
    // Without an edit nothing is dispatched, so just listening to a greeting and going back sends
    // no rename.
    if (editedName !== null)
      dispatch(
        VoicemailGreetingActions.updateVoicemailGreetingName({
          voicemailGreetingId,
          voicemailGreetingName: editedName,
        }),
      );
  };
  useSaveOnBack(rename);
  useHeaderActions({ isDefault, rightAction: () => showOverflow(voicemailGreetingId) });

  // The default greeting's transcription gets a line break before each opening bracket, so "Hello
  // (one) (two)" is laid out on three lines. Other transcriptions are shown unchanged, and an
  // empty or missing one leaves out the whole block.
  return (
    <VoicemailGreetingScreen
      isNameFixed={isDefault}
      name={editedName ?? customGreetingLabel}
      onNameChange={setEditedName}
    >
      <VoicePreview durationMs={storedDuration} source={voicemailUrl} />
      {transcription ? (
        <Column padding="s3 s5">
          <Typography.body2 center type="subtle">
            {isDefault ? transcription.replaceAll('(', '\n(') : transcription}
          </Typography.body2>
        </Column>
      ) : null}
    </VoicemailGreetingScreen>
  );
}

/** Records a new greeting, or plays, renames and deletes a stored one. */
const VoicemailGreeting = (props: Props) =>
  props.isEditing ? <StoredGreetingScreen {...props} /> : <NewGreetingScreen {...props} />;

/**
 * The wrapper supplies the route's parameters as props, which is why the components above read
 * them directly.
 */
export const VoicemailGreetingContainer = routeParams(VoicemailGreeting);
