import { patchReducer } from '../state/patchReducer';
import { CommunicationTemplateActions as Actions } from './CommunicationTemplateActions';
import { IDLE, requestFailed, requestPending, requestSucceeded, type RequestState } from './requestState';

/** One state for all requests; the templates themselves are in the database. */
export const communicationTemplateReducer = patchReducer<RequestState>(IDLE, {
  [Actions.CREATE_OR_UPDATE_TEMPLATE_PENDING]: requestPending,
  [Actions.CREATE_OR_UPDATE_TEMPLATE_SUCCESS]: requestSucceeded,
  [Actions.CREATE_OR_UPDATE_TEMPLATE_FAIL]: requestFailed,
  [Actions.DELETE_TEMPLATE_PENDING]: requestPending,
  [Actions.DELETE_TEMPLATE_SUCCESS]: requestSucceeded,
  [Actions.DELETE_TEMPLATE_FAIL]: requestFailed,
  [Actions.FETCH_TEMPLATES_PENDING]: requestPending,
  [Actions.FETCH_TEMPLATES_SUCCESS]: requestSucceeded,
  [Actions.FETCH_TEMPLATES_FAIL]: requestFailed,
});
