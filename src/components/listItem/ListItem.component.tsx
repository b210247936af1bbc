import { Children, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import ReanimatedSwipeable from 'react-native-gesture-handler/ReanimatedSwipeable';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { FullStoryService } from '../../analytics/FullStoryService';
import { colors, spacing } from '../../theme/DesignSystem';
import { elevationStyle } from '../../theme/elevation';
import Pressable, { type PressableProps } from '../Pressable.component';
import ListItemContent, { LEADING_WIDTH, type ListItemContentProps } from './ListItemContent.component';
import { ExpandableBody } from './ListItemExpansion.component';
import { getDescriptionType, getMarginLeft, nextRowState } from './listItemState';
import { LIST_ITEM_SWIPEABLE_BUTTON_WIDTH } from './ListItemSwipeableButton.component';

export type ListItemProps = ListItemContentProps &
  Pick<PressableProps, 'onPress' | 'onLongPress' | 'trackId' | 'trackMeta'> & {
    footer?: ReactNode | (() => ReactNode);
    hideTouchAnimation?: boolean;
    disabled?: boolean;
    testID?: string;
    accessibilityLabel?: string;
    /** Tells screen readers which row of a choice is the chosen one. */
    isSelected?: boolean;
    /** Controlled by the caller; the row can only expand with `renderExpanded`. */
    expanded?: boolean;
    renderExpanded?: () => ReactNode;
    /** Hides the row immediately and permanently, while its record is deleted. */
    deleteMe?: boolean;
    rightButtons?: ReactNode[];
    renderRightButtons?: () => ReactNode;
    onSwipe?: () => void;
    backgroundColor?: string;
    borderRadius?: number;
    hasElevation?: boolean;
    transparent?: boolean;
    verticalPadding?: number;
    leadingMargin?: number;
    trailingMargin?: number;
    /** Lists that recycle rows give them a fixed height: the body must not stretch. */
    isRecycler?: boolean;
  };

type SwipeProps = Pick<ListItemProps, 'onSwipe' | 'renderRightButtons' | 'rightButtons'> & {
  children: ReactNode;
  onDrag: () => void;
};

type ActionsProps = { progress: SharedValue<number>; reveal: () => void; children: ReactNode };

function SwipeActions({ progress, reveal, children }: ActionsProps) {
  // Hidden behind a closed row: at fractional pixel ratios their colour would show along its edges.
  const visibility = useAnimatedStyle(() => ({ opacity: progress.value === 0 ? 0 : 1 }));
  return (
    // The keyboard reaches the buttons without a swipe, so focusing one opens the row.
    <Animated.View onFocus={() => progress.value === 0 && reveal()} style={[styles.actions, visibility]}>
      {children}
    </Animated.View>
  );
}

function SwipeableListItem({ children, onDrag, onSwipe, renderRightButtons, rightButtons }: SwipeProps) {
  if (!rightButtons && !renderRightButtons) return children;
  const open = () => {
    onSwipe?.();
    void FullStoryService.event('Swipe - list item', {});
  };
  return (
    <ReanimatedSwipeable
      leftThreshold={25}
      onSwipeableCloseStartDrag={onDrag}
      onSwipeableOpen={open}
      onSwipeableOpenStartDrag={onDrag}
      renderRightActions={(progress, _translation, { openRight }) => (
        <SwipeActions progress={progress} reveal={openRight}>
          {Children.toArray(renderRightButtons?.() ?? rightButtons)}
        </SwipeActions>
      )}
      rightThreshold={LIST_ITEM_SWIPEABLE_BUTTON_WIDTH}
    >
      {children}
    </ReanimatedSwipeable>
  );
}

/** The row that nearly every list is made of. */
export default function ListItem(props: ListItemProps) {
  const { backgroundColor, disabled, footer, leading, onPress, renderExpanded, transparent } = props;
  const [latest, setLatest] = useState({ isExpanded: false, isDeleted: false });
  const state = nextRowState(latest, props);
  if (state !== latest) setLatest(state);

  // A browser reports the end of a swipe as a press.
  const isDragged = useRef(false);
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
  actions: { flexDirection: 'row' },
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
