import { translate } from '../../i18n/translate';
import {
  cancelButton,
  modalOptions,
  saveButton,
  type HeaderParams,
  type ModalEntry,
} from '../../navigation/modalEntry.component';
import { Modals } from '../../navigation/routes';
import { EditTaskScreen } from './EditTask.container';

export const EditTaskModal: ModalEntry = {
  name: Modals.EDIT_TASK,
  getComponent: () => EditTaskScreen,
  options: modalOptions<HeaderParams & { id?: string }>((params) => ({
    title: translate(params.id ? 'tasksScreen.editTask' : 'addTask'),
    left: cancelButton({ onPress: params.leftAction, backType: 'back' }),
    right: saveButton(params, 'back'),
  })),
};
