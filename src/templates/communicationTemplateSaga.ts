/*
 * Carries out the template actions by running their requests and reporting the result. A save or
 * delete goes through `change`, which notes the owner, hands the request to `requestFlow` and then
 * shows a snackbar or offers a retry that dispatches the same action. `save` additionally keeps
 * typed text in `unsavedTemplates`, from which the editor restores it when it opens again. Success
 * actions carry no data, because the templates are written to the database.
 */
import type { UnknownAction } from 'redux';
import { all, takeEvery, takeLatest } from 'redux-saga/effects';
import { requestFlow } from '../api/requestFlow';
import { currentOwner, hasLeft } from '../api/requestOwner';
import { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import type { TextKey } from '../i18n/textKeys';
import { translate } from '../i18n/translate';
import { dispatch } from '../state/access';
import { enqueueForRecord } from '../sync/enqueueForRecord';
import { CommunicationTemplateActions as Actions } from './CommunicationTemplateActions';
import { createOrUpdateTemplate, deleteTemplate, getTemplates } from './communicationTemplatesGql';
import { offerRetry } from './offerRetry';
import { CUSTOM } from './templateList';
import { keyOf, unsavedTemplates } from './unsavedTemplates';

/** The editor has closed by now, so a failure offers to send what was typed again. */
function* change(
  name: string,
  action: UnknownAction,
  texts: [success: TextKey, failure: TextKey],
  request: Parameters<typeof requestFlow<void>>[1],
) {
  // Read before the request starts, since the owner may have changed by the time it ends.
  // `hasLeft` is asked again inside the retry, as the offer can outlast the first check.
  const owner = currentOwner();
  if (yield* requestFlow(name, request)) SnackbarUtil.showSnackbar(translate(texts[0]));
  else if (!hasLeft(owner)) offerRetry(translate(texts[1]), () => hasLeft(owner) || dispatch(action));
}

async function save(action: ReturnType<typeof Actions.createOrUpdate>): Promise<void> {
  const { template, opened } = action;
  // A template of a built-in kind does not count as new even without an `id`, so its text is kept
  // while the request runs.
  const isNew = !template.id && template.templateKind === CUSTOM;
  // Meanwhile another new template has to open empty, and a known one with what was typed.
  if (isNew) unsavedTemplates.forget(action);
  else unsavedTemplates.keep(action);
  try {
    // A second change that is saved meanwhile must not be overtaken.
    await enqueueForRecord(`template ${keyOf(template)}`, () => createOrUpdateTemplate(template, opened));
  } catch (error) {
    // What is there already began from this change, or is another new template that failed first.
    if (!unsavedTemplates.find(template)) unsavedTemplates.keep(action);
    // Rethrown so that `requestFlow` sees the failure; swallowing it would end in the message for
    // a saved template.
    throw error;
  }
  unsavedTemplates.forget(action);
}

const createOrUpdateTemplateSaga = (action: ReturnType<typeof Actions.createOrUpdate>) =>
  change(
    'createOrUpdateTemplateSaga',
    action,
    ['communicationTemplates.templateSaved', 'communicationTemplates.notSaved'],
    {
      pending: { type: Actions.CREATE_OR_UPDATE_TEMPLATE_PENDING },
      request: () => save(action),
      success: () => ({ type: Actions.CREATE_OR_UPDATE_TEMPLATE_SUCCESS }),
      fail: {
        type: Actions.CREATE_OR_UPDATE_TEMPLATE_FAIL,
        errors: ['error creating or updating a template'],
      },
    },
  );

const deleteTemplateSaga = (action: ReturnType<typeof Actions.delete>) =>
  change(
    'deleteTemplateSaga',
    action,
    ['communicationTemplates.templateDeleted', 'communicationTemplates.notDeleted'],
    {
      pending: { type: Actions.DELETE_TEMPLATE_PENDING },
      request: () => deleteTemplate(action.id),
      success: () => ({ type: Actions.DELETE_TEMPLATE_SUCCESS }),
      fail: { type: Actions.DELETE_TEMPLATE_FAIL, errors: ['error deleting a template'] },
    },
  );

function* fetchCommunicationTemplatesSaga() {
  yield* requestFlow('fetchCommunicationTemplatesSaga', {
    pending: { type: Actions.FETCH_TEMPLATES_PENDING },
    request: getTemplates,
    success: () => ({ type: Actions.FETCH_TEMPLATES_SUCCESS }),
    fail: { type: Actions.FETCH_TEMPLATES_FAIL, errors: ['error fetching templates'] },
  });
}

export function* communicationTemplateSaga() {
  // Saves and deletes use `takeEvery`, because `takeLatest` would cancel the saga of an earlier
  // one and with it its message or retry. For fetches only the newest run matters.
  yield all([
    takeEvery(Actions.CREATE_OR_UPDATE_TEMPLATE, createOrUpdateTemplateSaga),
    takeEvery(Actions.DELETE_TEMPLATE, deleteTemplateSaga),
    takeLatest(Actions.FETCH_TEMPLATES, fetchCommunicationTemplatesSaga),
  ]);
}
