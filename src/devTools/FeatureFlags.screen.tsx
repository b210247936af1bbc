/*
 * Lists the known feature flags as checkboxes and lets a press switch them in the store. What is
 * checked comes from the account details there, so a press shows up only once the dispatched
 * action has changed them. The reset button loads the account's details again and is enabled only
 * while the store marks the flags as overridden.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { FeatureFlagActions } from '../analytics/FeatureFlagActions';
import Button from '../components/Button.component';
import Checkbox from '../components/Checkbox.component';
import Page from '../components/Page.component';
import Pressable from '../components/Pressable.component';
import { FeatureFlags } from '../flags/featureFlags';
import { triggerHaptic } from '../host/haptics';
import { AccountDetailsActions } from '../session/AccountDetailsActions';
import { dispatch } from '../state/access';
import { useAppSelector } from '../state/hooks';
import { spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';

/**
 * Takes the state before the press: a flag that is on is removed, one that is off is sent as an
 * update. Passing the wanted state instead would turn both actions round.
 */
function toggle(flag: string, isOn: boolean): void {
  triggerHaptic('impactLight');
  dispatch(isOn ? FeatureFlagActions.remove(flag) : FeatureFlagActions.update(flag));
}

/** Overrides the account's flags on this device, until the account's details are loaded again. */
export function FeatureFlagsContainer() {
  const { featureFlags, featureFlagsOverridden } = useAppSelector(({ accountDetails }) => accountDetails);
  return (
    <Page>
      <Typography.body1 style={styles.note}>
        Override feature flags here. A flag that changes how the app first renders needs a manual reload of
        the app.
      </Typography.body1>
      <ScrollView>
        {Object.values(FeatureFlags).map((flag) => {
          // Without a flag list in the account details, each flag counts as off, so the rows can
          // be drawn before any details exist.
          const isOn = featureFlags?.includes(flag) ?? false;
          // The whole row is the control and carries the role and state for screen readers; the
          // checkbox inside has no handler and only draws the mark.
          return (
            <Pressable
              accessibilityRole="checkbox"
              aria-checked={isOn}
              key={flag}
              onPress={() => toggle(flag, isOn)}
              style={styles.row}
              type="highlight"
            >
              <Checkbox checked={isOn} size={24} />
              <Typography.body1>{flag}</Typography.body1>
            </Pressable>
          );
        })}
      </ScrollView>
      <Button
        disabled={!featureFlagsOverridden}
        onPress={() => dispatch(AccountDetailsActions.load())}
        style={styles.reset}
        text="Reset feature flags"
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  note: { padding: spacing.s3 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.s2,
    paddingHorizontal: spacing.s3,
    paddingVertical: spacing.s2,
  },
  reset: { alignSelf: 'center' },
});
