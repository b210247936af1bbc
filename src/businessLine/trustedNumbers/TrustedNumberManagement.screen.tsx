/*
 * Draws the page of a trusted number and shows one of two bodies: the name and number fields, or,
 * while verifying is set, the code field with its resend link. The input is held by the container
 * and comes back through props, so it survives the switch between them. The only state used here
 * is the resend lock, which belongs to the code body. An error from either body appears below it.
 */
import { StyleSheet, View } from 'react-native';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import Divider from '../../components/Divider.component';
import Form from '../../components/Form.component';
import Input from '../../components/inputs/Input.component';
import PhoneField from '../../components/inputs/PhoneField.component';
import Pressable from '../../components/Pressable.component';
import type { TextKey } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography, VTText } from '../../theme/Typography';
import { InfoBox } from '../InfoBox.component';
import { CODE_LENGTH, useResendLock } from './verificationCodes';

interface Props {
  addNew: boolean;
  /**
   * A key rather than a text; it is translated when drawn.
   */
  errorMessage: TextKey | null;
  /**
   * Set while the code is being requested; it blocks the number field but not the name.
   */
  pending: boolean;
  phoneName: string;
  phoneNumber: string;
  verificationCode: string;
  /**
   * False again once the number is confirmed, so the fields are then drawn again.
   */
  verifying: boolean;
  onChangeCode: (code: string) => void;
  onChangeName: (name: string) => void;
  onChangeNumber: (text: string) => void;
  resendCode: () => void;
}

/**
 * autoFocus acts on mounting only: the name field is focused if it starts empty, while clearing it
 * later just brings up the error. The number can be typed only when adding, so a stored one is for
 * display.
 */
const RenderFields = (props: Props) => (
  <>
    <Input
      autoFocus={!props.phoneName}
      error={props.phoneName ? undefined : translate('trustedNumberManagement.nameRequired')}
      fsClass={FullStoryClasses.MASK}
      isRequired
      onChangeText={(text) => props.onChangeName(text)}
      title={translate('callForwardingScreen.labels.name')}
      trackId="update-call-forwarding-name"
      value={props.phoneName}
    />
    <PhoneField
      disabled={!props.addNew}
      // The code is verified against the number in this field, so it must stay the one that the code goes to.
      editable={!props.pending}
      hint={translate('callForwardingScreen.required')}
      isRequired
      onChangeText={props.onChangeNumber}
      title={translate('callForwardingScreen.labels.phone')}
      trackId="update-call-forwarding-number"
      value={props.phoneNumber}
    />
    <InfoBox>
      <Typography.body2 strong>{translate('callForwardingScreen.inputNote.title')}</Typography.body2>
      <VTText muted size={2}>
        {translate('callForwardingScreen.inputNote.body')}
      </VTText>
    </InfoBox>
  </>
);

/**
 * There is no submit button: onChangeCode starts the check itself once CODE_LENGTH characters are
 * in, and maxLength keeps further ones out.
 */
function RenderVerification({ onChangeCode, resendCode, verificationCode }: Props) {
  const { isLocked, lock } = useResendLock();
  const resend = () => {
    // Locks first, because resendCode does not report when the request ends.
    lock();
    resendCode();
  };
  return (
    <>
      <Input
        autoFocus
        fsClass={FullStoryClasses.MASK}
        keyboardType="number-pad"
        maxLength={CODE_LENGTH}
        onChangeText={onChangeCode}
        title={translate('trustedNumberSetup.code')}
        trackId="trusted-number-mananagement-verification-code-input"
        value={verificationCode}
      />
      <Pressable
        disabled={isLocked}
        onPress={resend}
        style={styles.resend}
        trackId="trusted-numbeer-management-resend-verification-code-link"
      >
        <Typography.body1 type={isLocked ? 'disabled' : 'link'}>
          {translate('trustedNumberSetup.resend')}
        </Typography.body1>
      </Pressable>
    </>
  );
}

/**
 * RenderVerification has to stay an element and not become a plain call, because its hook would
 * then run in some renders of this component and not in others.
 */
export const TrustedNumberManagementScreen = (props: Props) => (
  <Form>
    <Divider />
    <VTText muted size={2} style={styles.description}>
      {translate('trustedNumberManagement.description')}
    </VTText>
    <View style={styles.body}>
      {props.verifying ? <RenderVerification {...props} /> : <RenderFields {...props} />}
    </View>
    {props.errorMessage && (
      <>
        <Divider />
        <Typography.body2 role="alert" style={styles.body} type="error">
          {translate(props.errorMessage)}
        </Typography.body2>
      </>
    )}
  </Form>
);

const styles = StyleSheet.create({
  description: { padding: spacing.s3, backgroundColor: colors.colorGray10 },
  body: { padding: spacing.s3 },
  resend: { alignSelf: 'flex-start', paddingVertical: spacing.s2 },
});
