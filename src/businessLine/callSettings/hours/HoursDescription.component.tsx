import SectionDivider from '../../../components/SectionDivider.component';
import { Typography } from '../../../theme/Typography';

/** The band above the hours; its middle part is bold. */
export const HoursDescription = ({ texts }: { texts: Record<'a' | 'b' | 'c', string> }) => (
  <SectionDivider
    description={
      <>
        {texts.a}
        <Typography.body2 strong type="subtle">
          {texts.b}
        </Typography.body2>
        {texts.c}
      </>
    }
  />
);
