import type { ComponentProps } from 'react';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import { findNumberIn, formatContactQuery, layOutNumber } from '../../formatting/callNumbers';
import Input from './Input.component';

type Props = Omit<ComponentProps<typeof Input>, 'maxLength' | 'onChangeText'> & {
  /** Counts the laid-out number: a native limit would cut the last digits off a pasted "+49 (0) 170 123 45 67". */
  maxLength?: number;
  onChangeText: (number: string) => void;
};

/** Where a phone number is typed, which is laid out as it grows. */
export default function PhoneField({ maxLength = Infinity, onChangeText, value, ...props }: Props) {
  const change = (text: string) => {
    const before = value ?? '';
    const hasRoom = (number: string) => number.length <= Math.max(maxLength, before.length);
    const typed = formatContactQuery(text, before);
    const isPasted = text.length > before.length + 1;
    const number = isPasted && !hasRoom(typed) ? layOutNumber(findNumberIn(text)) : typed;
    if (hasRoom(number)) onChangeText(number);
  };
  return (
    <Input
      fsClass={FullStoryClasses.MASK}
      keyboardType="phone-pad"
      {...props}
      onChangeText={change}
      value={value}
    />
  );
}
