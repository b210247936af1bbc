/*
 * Renders a column of action rows from an array, filling in shared defaults for the icon, header
 * style, press handler and height.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import ActionListItem, { type ActionItem } from './ActionListItem.component';

type Props = Pick<ActionItem, 'iconName' | 'largeHeader' | 'onPress'> & {
  items?: readonly ActionItem[];
  minItemHeight?: number;
  style?: StyleProp<ViewStyle>;
};

/** A sheet's list of actions. An item's props override the list's. */
export default function ActionList(props: Props) {
  // The defaults stand before the spread item and the position flags after it, so an item can't
  // claim to be first or last. The index in the key keeps rows apart when values repeat or are
  // missing.
  const { items = [], iconName, largeHeader, minItemHeight, onPress } = props;
  return (
    <View style={[styles.list, props.style]}>
      {items.map((item, index) => (
        <ActionListItem
          iconName={iconName}
          largeHeader={largeHeader}
          onPress={onPress}
          {...item}
          isFirst={index === 0}
          isLast={index === items.length - 1}
          key={`${item.value}-${index}`}
          minHeight={item.minHeight ?? minItemHeight}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: 18, paddingBottom: 15 } });
