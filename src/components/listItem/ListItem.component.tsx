/*
 * Builds a list row: a pressable area with the content, an optional footer below it, and a
 * swipeable wrapper around both. Each render first derives the expanded and deleted flags from the
 * last ones and the props; they then decide whether the row can be pressed, whether it is folded
 * to nothing and how the expandable body is drawn. A ref shared by the touch, drag and press
 * handlers keeps a swipe from counting as a press.
 */
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, spacing } from '../../theme/DesignSystem';
import { elevationStyle } from '../../theme/elevation';
import Pressable, { type PressableProps } from '../Pressable.component';
import ListItemContent, { LEADING_WIDTH, type ListItemContentProps } from './ListItemContent.component';
import { ExpandableBody } from './ListItemExpansion.component';
import { getDescriptionType, getMarginLeft, nextRowState } from './listItemState';
import SwipeableListItem, { type SwipeProps } from './SwipeableListItem.component';

/**
 * The whole props object is handed on to both SwipeableListItem and ListItemContent, so a new prop
 * must not reuse a name that means something else there.
 */
export type ListItemProps = ListItemContentProps &
  SwipeProps &
  Pick<PressableProps, 'onPress' | 'onLongPress' | 'trackId' | 'trackMeta'> & {
    /**
     * Drawn beside the Pressable and not inside it, so a touch on the footer does not call
     * onPress.
     */
    footer?: ReactNode | (() => ReactNode);
    /**
     * Takes away the highlight; onPress still works.
     */
    hideTouchAnimation?: boolean;
    disabled?: boolean;
    /**
     * Goes to the Pressable, unless there is a trackId: then that serves as the Pressable's test
     * id and this one moves to the outer view.
     */
    testID?: string;
    accessibilityLabel?: string;
    /** Tells screen readers which row of a choice is the chosen one. */
    isSelected?: boolean;
    /** Controlled by the caller; the row can only expand with `renderExpanded`. */
    expanded?: boolean;
    renderExpanded?: () => ReactNode;
    /** Hides the row immediately and permanently, while its record is deleted. */
    deleteMe?: boolean;
    /**
     * If unset, an expandable row fades between two colours of its own. In such a row
     * `transparent` wins over this colour.
     */
    backgroundColor?: string;
    borderRadius?: number;
    /**
     * Has an effect only without `renderExpanded`.
     */
    hasElevation?: boolean;
    transparent?: boolean;
    verticalPadding?: number;
    leadingMargin?: number;
    /**
     * Zero counts as unset and gives the default margin.
     */
    trailingMargin?: number;
    /** Lists that recycle rows give them a fixed height: the body must not stretch. */
    isRecycler?: boolean;
  };

/** The row that nearly every list is made of. */
export default function ListItem(props: ListItemProps) {
  const { backgroundColor, disabled, footer, leading, onPress, renderExpanded, transparent } = props;
  const [latest, setLatest] = useState({ isExpanded: false, isDeleted: false });
  const state = nextRowState(latest, props);
  // Setting state while rendering makes React render the row again at once, before its children.
  // nextRowState has to return the very object it was given when nothing changes, or this would
  // never settle.
  if (state !== latest) setLatest(state);

  // A browser reports the end of a swipe as a press.
  const isDragged = useRef(false);
  // The ref is read when the press arrives, so a drag counts even though it caused no render.
  const press = () => {
    if (!isDragged.current) onPress?.();
  };

  const row = (
    <>
      <Pressable
        accessibilityLabel={props.accessibilityLabel}
        aria-expanded={renderExpanded && state.isExpanded}
        aria-selected={props.isSelected}
        disabled={disabled || state.isDeleted}
        onLongPress={props.onLongPress}
        onPress={onPress && press}
        testID={props.trackId ?? props.testID}
        trackId={props.trackId}
        trackMeta={props.trackMeta}
        type={onPress && !props.hideTouchAnimation ? 'highlight' : 'none'}
      >
        <View
          style={[
            styles.content,
            {
              marginLeft: getMarginLeft(Boolean(leading || props.renderLeading), props.leadingMargin),
              marginRight: props.trailingMargin || spacing.s4,
            },
            disabled && styles.disabled,
            state.isDeleted && styles.deleted,
          ]}
        >
          <ListItemContent
            {...props}
            descriptionType={getDescriptionType(props.strong, props.descriptionType)}
          />
        </View>
      </Pressable>
      {Boolean(footer) && (
        <View style={[styles.footer, Boolean(leading) && styles.footerBesideLeading]}>
          {typeof footer === 'function' ? footer() : footer}
        </View>
      )}
    </>
  );
  // Both kinds of body, expandable and plain, share this style and the same row element.
  const body = [styles.body, !props.isRecycler && styles.stretching, { borderRadius: props.borderRadius }];
  return (
    <SwipeableListItem
      {...props}
      onDrag={() => {
        isDragged.current = true;
      }}
    >
      <View
        onStartShouldSetResponderCapture={() => {
          // Capturing runs before the children see the touch, so a flag left by an earlier swipe
          // is cleared in time for the next press. Returning false leaves the touch to them.
          isDragged.current = false;
          return false;
        }}
        style={[
          { paddingVertical: props.verticalPadding ?? 0 },
          !(transparent && !state.isDeleted) && styles.opaque,
        ]}
        testID={props.trackId ? props.testID : undefined}
      >
        {renderExpanded ? (
          <ExpandableBody
            backgroundColor={transparent ? 'transparent' : backgroundColor}
            renderExpanded={renderExpanded}
            state={state}
            style={body}
          >
            {row}
          </ExpandableBody>
        ) : (
          <View
            style={[body, { backgroundColor }, props.hasElevation && [elevationStyle(3), styles.elevated]]}
          >
            {row}
          </View>
        )}
      </View>
    </SwipeableListItem>
  );
}

const styles = StyleSheet.create({
  opaque: { backgroundColor: colors.colorWhite },
  body: { zIndex: 1 },
  stretching: { flex: 1 },
  elevated: { marginHorizontal: spacing.s0 },
  content: { flexDirection: 'row' },
  disabled: { opacity: 0.3 },
  deleted: { height: 0, overflow: 'hidden' },
  footer: { flexDirection: 'row' },
  footerBesideLeading: { marginLeft: LEADING_WIDTH },
});
