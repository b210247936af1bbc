import type { ComponentProps } from 'react';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import { formatContactQuery } from '../../formatting/callNumbers';
import Input from './Input.component';

type Props = Omit<ComponentProps<typeof Input>, 'onChangeText'> & { onChangeText: (number: string) => void };

/** Where a phone number is typed, which is laid out as it grows. */
export default function PhoneField({ onChangeText, value, ...props }: Props) {
  return (
    <Input
      fsClass={FullStoryClasses.MASK}
      keyboardType="phone-pad"
      {...props}
      onChangeText={(text) => onChangeText(formatContactQuery(text, value ?? ''))}
      value={value}
    />
  );
}
