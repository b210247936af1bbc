import { useEffect, useState, type ComponentType } from 'react';
import { View } from 'react-native';
import AnimatedProgressBar from '../../components/AnimatedProgressBar.component';
import { ifIOS } from '../../device/appInfo';
import { dispatch, getState } from '../../state/access';
import { AppActions } from '../../state/AppActions';
import { colors, spacing } from '../../theme/DesignSystem';
import HeaderButton, { type HeaderButtonProps } from './HeaderButton.component';
import NavigationHeader from './NavigationHeader.component';

const STORE_DELAY_MS = 100;

interface Props {
  /** This step's progress, 0 to 100. */
  percentage?: number;
  /** The flow keeps its progress across screens: a bar never starts below what was reached. */
  isStandaloneProgress?: boolean;
  isComplete?: boolean;
  leftButton?: HeaderButtonProps;
  rightButton?: HeaderButtonProps;
  rightButtonComponent?: ComponentType;
  hideBorder?: boolean;
}

/** The header of setup steps: a progress bar in place of a title. */
export default function ProgressBarHeader(props: Props) {
  const {
    percentage = 0,
    isStandaloneProgress,
    isComplete,
    leftButton,
    rightButton,
    rightButtonComponent: RightComponent,
  } = props;
  const [reached] = useState(() => getState().app.progressBarPercentage ?? 0);

  // The timer outlives the header on purpose: a step that is left at once still counts as reached.
  useEffect(() => {
    if (!isStandaloneProgress || reached === percentage) return;
    setTimeout(() => dispatch(AppActions.setProgessBar(percentage)), STORE_DELAY_MS);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- runs once, on mount
  }, []);

  const renderBar = () => {
    if (isComplete)
      return (
        <AnimatedProgressBar
          current={100}
          progressStyle={{ ...fill, backgroundColor: colors.colorGreenLight }}
        />
      );
    if (!percentage) return null;
    return (
      <AnimatedProgressBar
        current={Math.max(percentage, isStandaloneProgress ? reached : 0)}
        progressStyle={{ ...fill, backgroundColor: colors.colorGreenOrva }}
        style={{ borderRadius: spacing.s0, width: 160, height: spacing.s1 }}
      />
    );
  };
  const renderRight = () =>
    RightComponent ? <RightComponent /> : rightButton && <HeaderButton {...rightButton} />;

  return (
    <NavigationHeader
      hideBorder={props.hideBorder}
      renderCenter={renderBar}
      renderLeft={() =>
        leftButton && (
          <View style={{ marginTop: ifIOS(0, -spacing.s1) }}>
            <HeaderButton {...leftButton} shouldRipple={false} />
          </View>
        )
      }
      renderRight={renderRight}
    />
  );
}

const fill = { height: spacing.s1, borderRadius: spacing.s0 };
