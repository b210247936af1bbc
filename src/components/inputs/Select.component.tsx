/*
 * Shows the current choice in a field and opens a bottom sheet to change it, with a plain list or,
 * for `searchable`, a full-screen list with a search bar. The field doesn't store the choice: a
 * pick goes from the sheet to `onSelect`, and the caller passes it back as `selected`. The sheet
 * closes a moment later. Frame, label, text and chevron are separate exports that follow the same
 * `block` flag.
 */
import isDeepEqual from 'fast-deep-equal';
import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors, spacing, theme } from '../../theme/DesignSystem';
import type { RecordingProps } from '../../theme/recordingAttributes';
import { VTText, type VTTextProps } from '../../theme/Typography';
import Icon from '../Icon.component';
import type { IconName } from '../iconGlyphMap';
import { BottomSheetService } from '../overlays/BottomSheetService';
import { overlayTimings } from '../overlays/overlayTimings';
import Pressable from '../Pressable.component';
import FieldFrame from './FieldFrame.component';
import FloatingLabel from './FloatingLabel.component';
import { getLabelColor, getPosition } from './inputHelpers';
import { matchesChoice } from './matchesChoice';
import OptionList from './OptionList.component';
import type { SelectOption } from './SelectOption';
import SelectSearchableList, { type SearchableOptionsProps } from './SelectSearchableList.component';

type Sheet = { closeBottomSheet: () => void };
type Choose = (option: SelectOption, closeBottomSheet: () => void) => void;

/**
 * Apart from `onSelect`, which is wrapped to receive the closing function, these go to
 * `OptionList` unchanged.
 */
type ListConfig = {
  options: readonly SelectOption[];
  onSelect: Choose;
  checkSelected?: (value: unknown) => boolean;
  destructive?: readonly SelectOption[];
};

/** Creates the `render` function of a sheet that lists options. `onSelect` has to close the sheet. */
export const createRenderList =
  ({ onSelect, ...list }: ListConfig) =>
  ({ closeBottomSheet }: Sheet): ReactNode => (
    <OptionList {...list} onPress={(option) => onSelect(option, closeBottomSheet)} />
  );

/**
 * `block` swaps the framed field for an inline row. Each part picks its own styles by it, so all
 * parts of one field need the same value.
 */
type PartProps = { block?: boolean; iconName?: IconName };
type ContainerProps = PartProps & { children?: ReactNode; style?: StyleProp<ViewStyle> };

/** The frame of a field that opens a picker instead of taking text. */
export const SelectContainer = ({ block, children, style }: ContainerProps) =>
  block ? (
    <View style={[styles.inline, style]}>{children}</View>
  ) : (
    <FieldFrame box={{ style: [styles.box, style] }}>{children}</FieldFrame>
  );

/**
 * `isFocused` means here that the field has a text to show: it never takes typed input, so
 * `Select` passes whether there is a choice, and the label moves accordingly.
 */
export function SelectHeader(props: PartProps & { isFocused?: boolean; children?: ReactNode }) {
  const { block, iconName, isFocused = false, children } = props;
  // An inline field has no frame for a label to float in, so the label is plain text in the row.
  if (block) return <VTText allowFontScaling={false}>{children}</VTText>;
  return (
    <FloatingLabel
      color={getLabelColor(false, isFocused)}
      indent={iconName && !isFocused ? 2 * theme.inputTextPadding : undefined}
      position={getPosition('', isFocused)}
    >
      {children}
    </FloatingLabel>
  );
}

/**
 * `style` is left out because `SelectText` sets it after spreading the other props, and a passed
 * one would be lost.
 */
type TextProps = PartProps & Omit<VTTextProps, 'style'> & { fontSize?: number };

/**
 * The default size also applies when `Select` passes an undefined `fontSize`. `destructive` is
 * taken out of the props here, as it only chooses the colour.
 */
export function SelectText({ block, iconName, fontSize = theme.fontSize, destructive, ...text }: TextProps) {
  // Used unless the choice is destructive, whose colour wins in both looks.
  const normalColor = block ? theme.textColorStrong : theme.inputTextColor;
  return (
    <VTText
      {...text}
      allowFontScaling={false}
      numberOfLines={1}
      style={[
        block ? styles.inlineText : styles.text,
        iconName && styles.textAfterIcon,
        { fontSize, color: destructive ? theme.destructiveColor : normalColor },
      ]}
    />
  );
}

/** The chevron at the end of a field that opens a sheet. */
export const SelectChevron = ({ block }: PartProps) => (
  <View style={[styles.chevron, !block && styles.framedChevron]}>
    <Icon color={colors.colorGray60} name="chevron_down" />
  </View>
);

type Props<Field> = SearchableOptionsProps &
  RecordingProps &
  PartProps & {
    /**
     * Decides the ticks in the list, and is compared as a whole to recognise a deselection.
     */
    selected?: SelectOption | null;
    /** Shown in preference to the label of `selected`. */
    defaultSelect?: SelectOption | null;
    /** Called without an option when the choice is cleared. */
    onSelect?: (option: SelectOption | undefined, field: Field) => void;
    /**
     * Handed back untouched as the second argument of `onSelect`, so one handler can serve several
     * selects.
     */
    field?: Field;
    /**
     * Pressing the current choice then reports it again, and `onSelect` is never called without an
     * option.
     */
    disableDeselect?: boolean;
    /** Compares choices by this property of their values alone. */
    isCheckedAttribute?: string;
    /**
     * Opens the sheet in full screen; `customFilter`, `enableCreate` and `autoCapitalize` have an
     * effect only with it.
     */
    searchable?: boolean;
    label?: string;
    iconSize?: number;
    destructive?: boolean;
    fontSize?: number;
    isDisabled?: boolean;
    style?: StyleProp<ViewStyle>;
    testID?: string;
    trackId?: string;
  };

/** The field for one choice out of several. */
export default function Select<Field = undefined>(props: Props<Field>) {
  const {
    block,
    defaultSelect,
    iconName,
    isDisabled,
    label,
    options = [],
    searchable = false,
    selected,
    trackId,
  } = props;
  // With "Mobile" as `defaultSelect` and "Work" as `selected`, the field shows "Mobile", while the
  // tick in the list still belongs to "Work". With neither, the label stays in its resting place.
  const shownText = defaultSelect?.label ?? selected?.label;

  // Looks at values, unlike the deselection below, which compares whole options.
  const checkSelected = (value: unknown) => matchesChoice(selected, value, props.isCheckedAttribute);

  const onSelect: Choose = (option, closeBottomSheet) => {
    // The structural comparison recognises the choice even if the caller rebuilt its options. An
    // option with the same value but another label counts as a new choice.
    const isDeselected = !props.disableDeselect && isDeepEqual(option, selected);
    props.onSelect?.(isDeselected ? undefined : option, props.field as Field);
    // The caller has its answer before this delay starts, so it must not rely on the sheet being
    // gone when `onSelect` runs.
    setTimeout(closeBottomSheet, overlayTimings.closeAfterPick);
  };

  // The content is built from the props of the render in which the field was pressed; the sheet's
  // functions keep using that `selected` and `onSelect`.
  const openBottomSheet = () => {
    // Otherwise the keyboard of a text field edited just before could stay open over the sheet.
    Keyboard.dismiss();
    // Turns the flag on the options into an array of the same objects, which `OptionList` then
    // finds by identity.
    const destructive = options.filter((option) => option.destructive);
    BottomSheetService.showBottomSheet({
      fullScreen: searchable,
      renderContent: searchable
        ? ({ closeBottomSheet }) => (
            <SelectSearchableList
              {...props}
              checkSelected={checkSelected}
              closeBottomSheet={closeBottomSheet}
              onSelect={onSelect}
            />
          )
        : createRenderList({ options, onSelect, checkSelected, destructive }),
    });
  };

  // The spoken name joins label and choice, as in "Type, Mobile". Filtering first avoids a stray
  // comma when one of them is missing.
  return (
    <Pressable
      accessibilityLabel={[label, shownText].filter(Boolean).join(', ')}
      disabled={isDisabled}
      onPress={openBottomSheet}
      style={props.style}
      testID={props.testID}
      trackId={trackId}
      type="opacity"
    >
      <SelectContainer block={block}>
        {iconName && (
          <View style={!block && styles.icon}>
            <Icon color={theme.inputLabelTextColor} name={iconName} size={props.iconSize ?? 18} />
          </View>
        )}
        {label && (
          <SelectHeader block={block} iconName={iconName} isFocused={Boolean(shownText)}>
            {label}
          </SelectHeader>
        )}
        <SelectText
          block={block}
          destructive={props.destructive}
          fontSize={props.fontSize}
          fsAttributes={props.fsAttributes}
          fsClass={props.fsClass}
          fsTagName={trackId ?? props.fsTagName ?? props.testID}
          iconName={iconName}
        >
          {shownText ?? ' '}
        </SelectText>
        {!isDisabled && <SelectChevron block={block} />}
      </SelectContainer>
    </Pressable>
  );
}

/**
 * `textAfterIcon` comes after the base text style where both apply, so its halved padding wins and
 * the text sits closer to the icon.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center' },
  inline: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingRight: spacing.s1 },
  icon: { padding: spacing.s1 },
  text: {
    flex: 1,
    paddingLeft: theme.inputTextPadding,
    paddingVertical: theme.inputTextPadding,
    // A plain space has no height in browsers.
    minHeight: 2 * theme.inputTextPadding + 16,
    lineHeight: 16,
  },
  inlineText: { paddingLeft: theme.inputTextPadding },
  textAfterIcon: { paddingLeft: theme.inputTextPadding / 2 },
  chevron: { paddingHorizontal: 5 },
  framedChevron: { marginHorizontal: spacing.s1 },
});
