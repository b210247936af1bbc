import { useState, type ComponentProps } from 'react';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import { findNumberIn, formatContactQuery, layOutNumber } from '../../formatting/callNumbers';
import Input from './Input.component';

type Props = Omit<ComponentProps<typeof Input>, 'maxLength' | 'onChangeText'> & {
  /** Counts the laid-out number: a native limit would cut the last digits off a pasted "+49 (0) 170 123 45 67". */
  maxLength?: number;
  /** Gets the number as it is read. A press on Save doesn't leave the field. */
  onChangeText: (number: string) => void;
};

/** Where a phone number is typed. Until it is left, the field shows what was typed instead of the number read from it. */
export default function PhoneField({ maxLength = Infinity, onBlur, onChangeText, value, ...props }: Props) {
  const [typed, setTyped] = useState<{ text: string; number: string }>();
  const shown = typed?.number === value ? typed?.text : value;
  const change = (edited: string) => {
    const before = shown ?? '';
    const hasRoom = (text: string) => text.length <= Math.max(maxLength, before.length);
    const laidOut = formatContactQuery(edited, before);
    const isPasted = edited.length > before.length + 1;
    const text = isPasted && !hasRoom(laidOut) ? layOutNumber(findNumberIn(edited)) : laidOut;
    if (!hasRoom(text)) return;
    const number = layOutNumber(text);
    setTyped({ text, number });
    onChangeText(number);
  };
  return (
    <Input
      fsClass={FullStoryClasses.MASK}
      keyboardType="phone-pad"
      {...props}
      onBlur={() => {
        setTyped(undefined);
        onBlur?.();
      }}
      onChangeText={change}
      value={shown}
    />
  );
}
