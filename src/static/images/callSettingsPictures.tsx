import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '../../theme/DesignSystem';

/** An open book. */
export const LearningPicture = () => (
  <Svg height={56} viewBox="0 0 56 56" width={56}>
    <Circle cx={28} cy={28} fill={colors.colorGreenLight} r={28} />
    <Path
      d="M11 17 q9 -3 16 2 v21 q-7 -4 -16 -2 z M45 17 q-9 -3 -16 2 v21 q7 -4 16 -2 z"
      fill={colors.colorWhite}
      stroke={colors.colorDarkGreen}
      strokeLinejoin="round"
      strokeWidth={2}
    />
  </Svg>
);

/** A moon among stars. */
export const SnoozePicture = () => (
  <Svg height={160} viewBox="0 0 160 160" width={160}>
    <Circle cx={80} cy={76} fill={colors.colorDarkBlue} r={68} />
    <Path d="M78 38 a38 38 0 1 0 38 50 a32 32 0 0 1 -38 -50 z" fill={colors.colorYellow} />
    <Circle cx={104} cy={46} fill={colors.colorWhite} r={3} />
    <Circle cx={122} cy={64} fill={colors.colorWhite} r={2} />
    <Circle cx={98} cy={66} fill={colors.colorWhite} r={2} />
  </Svg>
);

/** A shield with a check mark. */
export const CallVerificationPicture = () => (
  <Svg height={120} viewBox="0 0 120 120" width={120}>
    <Circle cx={60} cy={60} fill={colors.colorGreenLight} r={56} />
    <Path d="M60 24 l28 10 v24 q0 26 -28 40 q-28 -14 -28 -40 v-24 z" fill={colors.colorGreenOrva} />
    <Path
      d="M47 60 l9 9 l18 -20"
      fill="none"
      stroke={colors.colorWhite}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={6}
    />
  </Svg>
);

/** A contact card with the place to tap marked. */
export const ContactCardPicture = ({ highlight }: { highlight: 'edit' | 'ringtone' }) => (
  <Svg height={260} viewBox="0 0 180 260" width={180}>
    <Rect
      fill={colors.colorGray10}
      height={250}
      rx={14}
      stroke={colors.colorGray40}
      width={160}
      x={10}
      y={5}
    />
    <Rect
      fill={highlight === 'edit' ? colors.colorLink : colors.colorGray40}
      height={10}
      rx={5}
      width={28}
      x={130}
      y={20}
    />
    <Circle cx={90} cy={70} fill={colors.colorGreenOrva} r={26} />
    <Rect fill={colors.colorGray40} height={24} rx={6} width={132} x={24} y={120} />
    <Rect
      fill={highlight === 'ringtone' ? colors.colorLink : colors.colorGray40}
      height={24}
      rx={6}
      width={132}
      x={24}
      y={156}
    />
  </Svg>
);

/** A sound wave in a dark disc. */
export const VoiceAssistantPicture = () => (
  <Svg height={24} viewBox="0 0 24 24" width={24}>
    <Circle cx={12} cy={12} fill={colors.colorDarkBlue} r={12} />
    <Path
      d="M6 11 v2 M9 8 v8 M12 6 v12 M15 9 v6 M18 11 v2"
      stroke={colors.colorWhite}
      strokeLinecap="round"
      strokeWidth={1.5}
    />
  </Svg>
);
