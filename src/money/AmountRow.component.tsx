/*
 * Puts a label and its amount at the two ends of a row; the amount goes through formatCurrency, so
 * callers pass the raw number, null or undefined.
 */
import { Row } from '../components/RowOrColumn.component';
import { formatCurrency } from '../formatting/currency';
import { spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';

type Props = { label: string; amount?: number | null; strong?: boolean };

export const AmountRow = ({ label, amount, strong }: Props) => (
  <Row justifyContent="space-between" style={{ paddingVertical: spacing.s0 }}>
    <Typography.body1 strong={strong}>{label}</Typography.body1>
    <Typography.body1 strong={strong}>{formatCurrency(amount)}</Typography.body1>
  </Row>
);
