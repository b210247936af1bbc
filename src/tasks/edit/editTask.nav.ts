/*
 * Describes the task editor as a modal with a cancel button on the left and a save button on the
 * right; the title speaks of editing when the route has an `id`, otherwise of adding.
 */
import { translate } from '../../i18n/translate';
import { Modals } from '../../navigation/routes';
import {
  cancelButton,
  modalOptions,
  saveOrDoneButton,
  type HeaderParams,
  type ScreenEntry,
} from '../../navigation/screenEntry.component';
import { EditTaskScreen } from './EditTask.container';

export const EditTaskModal: ScreenEntry = {
  name: Modals.EDIT_TASK,
  getComponent: () => EditTaskScreen,
  options: modalOptions<HeaderParams & { id?: string }>((params) => ({
    title: translate(params.id ? 'tasksScreen.editTask' : 'addTask'),
    left: cancelButton({ onPress: params.leftAction, backType: 'back' }),
    right: saveOrDoneButton(params, 'back'),
  })),
  recordParams: ['id', 'contactId', 'title'],
};
