/*
 * Demonstrates selecting list rows by a long press. The wrapped screen gets the count, the chosen
 * ids and the reset function as props, while its rows reach the same edit mode through context, so
 * they take no more than an id.
 */
import { use } from 'react';
import { View } from 'react-native';
import Button from '../../src/components/Button.component';
import Icon from '../../src/components/Icon.component';
import ListItem from '../../src/components/listItem/ListItem.component';
import {
  EditModeContext,
  withEditMode,
  type EditModeProps,
} from '../../src/components/withEditMode.component';
import { Typography } from '../../src/theme/Typography';
import type { Section } from '../section';

function SelectableRow({ id }: { id: number }) {
  // Outside edit mode a plain press does nothing, since isEditMode guards queueForDeletion. The
  // optional calls and lookup let a row render even where the context lacks these members; the
  // checkmark is then not visible.
  const { editMap, isEditMode, queueForDeletion, setIsEditMode } = use(EditModeContext);
  return (
    <ListItem
      onLongPress={() => setIsEditMode?.({ id })}
      onPress={() => isEditMode && queueForDeletion?.(id)}
      title={`Contact ${id}`}
      trailing={<Icon name="checkmark" visible={Boolean(editMap?.[id])} />}
    />
  );
}

const Selection = withEditMode(function Screen({
  navCount,
  batchToEdit,
  isEditMode,
  resetEdit,
}: EditModeProps) {
  return (
    <View>
      <Typography.subtitle1 center>
        {isEditMode ? `${navCount} selected: ${batchToEdit.join(', ')}` : 'Hold a row to select'}
      </Typography.subtitle1>
      {[1, 2, 3].map((id) => (
        <SelectableRow id={id} key={id} />
      ))}
      <Button onPress={resetEdit} outline text="Done" />
    </View>
  );
});

const section: Section = {
  title: 'List edit mode',
  examples: [{ name: 'Selection', element: <Selection /> }],
};
export default section;
