import { View, type ViewProps } from 'react-native';

// What the stack navigator gets in place of react-native-screens in the browser (see metro.config.js). That package
// hides a covered screen with `display: none`, under which a recycling list measures its rows as zero high and
// mounts ever more of them. Here a covered screen keeps its layout, as it does on a phone.

type Props = ViewProps & { enabled?: boolean };

const INACTIVE = 0;
const COVERED = { dataSet: { covered: true } };

// The cards of a nested stack declare themselves visible, so the rule has to reach every descendant.
const rule = '[data-covered], [data-covered] * { visibility: hidden !important; }';
document.head.append(Object.assign(document.createElement('style'), { textContent: rule }));

export const ScreenContainer = ({ enabled: _enabled, ...props }: Props) => <View {...props} />;

export const Screen = ({ activityState, enabled, ...props }: Props & { activityState?: number }) => (
  <View {...props} {...(enabled && activityState === INACTIVE && COVERED)} />
);
