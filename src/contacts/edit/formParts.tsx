import { useRef, type ComponentProps, type ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import AddFieldButton from '../../components/inputs/AddFieldButton.component';
import ClearableInput from '../../components/inputs/ClearableInput.component';
import Input from '../../components/inputs/Input.component';
import Select from '../../components/inputs/Select.component';
import type { SelectOption } from '../../components/inputs/SelectOption';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import { spacing } from '../../theme/DesignSystem';
import { Header } from '../../theme/Typography';

type Children = { children?: ReactNode };

export const Section = ({ children }: Children) => <View style={styles.section}>{children}</View>;
export const Fields = ({ children }: Children) => <View style={styles.fields}>{children}</View>;
export const ColumnFields = ({ children }: Children) => <View style={styles.columns}>{children}</View>;
export const SectionHeader = ({ title }: { title?: string }) =>
  title ? <Header size={4}>{title}</Header> : null;

/** What every input of the form gets. */
export interface FieldProps<Value = string> {
  label: string;
  value?: Value | null;
  handleOnUpdate: (value: Value) => void;
  isNewContact: boolean;
  testID?: string;
}

type ClearableProps = Children &
  Pick<FieldProps, 'label' | 'isNewContact' | 'testID'> & { onClear: () => void };

/** Only the fields of a stored contact have a clear button. */
export const Clearable = ({ children, isNewContact, label, onClear, testID }: ClearableProps) => (
  // The wrapper keeps the row, which grows, at the height of its field.
  <View>
    <ClearableInput
      fsClass={FullStoryClasses.MASK}
      isClearEnabled={!isNewContact}
      label={label}
      onClear={onClear}
      render={() => children}
      style={styles.clearable}
      testID={testID && `${testID}-clear`}
    />
  </View>
);

type TextProps = FieldProps &
  Omit<ComponentProps<typeof Input>, 'value'> & {
    onClear?: () => void;
    /** How a typed text is written once the field is left. A field that was only visited keeps what it holds. */
    complete?: (text: string) => string;
  };

export function ContactDetailsTextInput({
  label,
  handleOnUpdate,
  isNewContact,
  onClear,
  complete,
  onBlur,
  ...input
}: TextProps) {
  const isTyped = useRef(false);
  const leave = () => {
    if (complete && isTyped.current) handleOnUpdate(complete(input.value?.trim() ?? ''));
    isTyped.current = false;
    onBlur?.();
  };
  return (
    <Clearable
      isNewContact={isNewContact}
      label={label}
      onClear={onClear ?? (() => handleOnUpdate(''))}
      testID={input.testID}
    >
      <Input
        fsClass={FullStoryClasses.MASK}
        onBlur={leave}
        onChangeText={(text) => {
          isTyped.current = true;
          handleOnUpdate(text);
        }}
        title={label}
        trim
        {...input}
      />
    </Clearable>
  );
}

interface SelectProps extends FieldProps {
  options: readonly { label: string; value: string }[];
  /** Written when the choice is deselected, and by the clear button unless `cleared` is given. */
  none?: string;
  cleared?: string;
  /** Shown for a value that is not among the options. */
  otherLabel?: string;
  searchable?: boolean;
}

/** A single choice. Picking the current option again deselects it. */
export function ContactDetailsSelectInput(props: SelectProps) {
  const {
    label,
    value,
    handleOnUpdate,
    options,
    none = '',
    cleared = none,
    otherLabel,
    searchable,
    testID,
  } = props;
  const selected: SelectOption | undefined =
    options.find((option) => option.value === value) ??
    (otherLabel ? { label: otherLabel, value } : undefined);
  return (
    <Clearable {...props} onClear={() => handleOnUpdate(cleared)}>
      <Select
        fsClass={FullStoryClasses.MASK}
        label={label}
        onSelect={(option) => handleOnUpdate(option ? String(option.value) : none)}
        options={options}
        searchable={searchable}
        selected={selected}
        testID={testID}
      />
    </Clearable>
  );
}

interface AddableField {
  label: string;
  isPresent: boolean;
  add: () => void;
}

interface AdderProps {
  label: string;
  fields: AddableField[];
  isSearchable?: boolean;
}

/** Offers a section's optional fields, for as long as one of them is absent. */
export function FieldAdder({ label, fields, isSearchable }: AdderProps) {
  if (fields.every(({ isPresent }) => isPresent)) return null;
  const showFieldSelector = () => {
    Keyboard.dismiss();
    BottomSheetService.showBottomSheet({
      fullScreen: isSearchable,
      headlessSelect: {
        isSearchable,
        options: fields.map((field, index) => ({
          label: field.label,
          value: field,
          key: String(index),
          selected: field.isPresent,
        })),
        onSelect: ({ value }) => {
          const { isPresent, add } = value as AddableField;
          if (!isPresent) add();
        },
      },
    });
  };
  return <AddFieldButton label={label} onPress={showFieldSelector} />;
}

const styles = StyleSheet.create({
  section: { width: '100%', marginTop: spacing.s3 },
  fields: { marginTop: spacing.s2 },
  columns: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.s1 },
  clearable: { flex: undefined },
});
