/*
 * Stacks a caption, then one body line per text, then nested content, so plain values and custom
 * rows share one look.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';

/**
 * A null or undefined text still renders its body element, just without content.
 */
type Props = { label: string; texts?: (string | null | undefined)[]; children?: ReactNode };

/** A caption above its texts or other content. */
export const ReceiptItem = ({ label, texts, children }: Props) => (
  <View style={{ marginVertical: spacing.s1, gap: spacing.s0 }}>
    <Typography.caption type="subtle">{label}</Typography.caption>
    {texts?.map((text, index) => (
      <Typography.body1 key={index}>{text}</Typography.body1>
    ))}
    {children}
  </View>
);
