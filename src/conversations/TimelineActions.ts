/*
 * Defines the action types for timelines and the functions that build the matching plain actions.
 * Both sit in one exported object, so the code that dispatches and the code that listens can use
 * the same names. The builders only shape data; nothing is fetched, stored or deleted here.
 */
import type { TimelineId } from './timelineTypes';

/**
 * The values, not the keys, are what an action carries, and they must be unique across the store.
 * RESET_SYNC also exists as a key among the message actions, but the values differ:
 * RESET_TIMELINES_SYNC here, RESET_SMS_SYNC there. The const assertion keeps each value as a
 * literal type, so that a check of type can narrow an action.
 */
const types = {
  DELETE: 'DELETE_TIMELINE',
  DELETE_ENDED: 'DELETE_TIMELINE_ENDED',
  DELETE_MULTIPLE: 'DELETE_MULTIPLE_TIMELINES',
  ENTER_TIMELINE: 'ENTER_TIMELINE',
  ENTER_TIMELINE_CALL_LIST: 'ENTER_TIMELINE_CALL_LIST',
  EXIT_TIMELINE: 'EXIT_TIMELINE',
  EXIT_TIMELINE_CALL_LIST: 'EXIT_TIMELINE_CALL_LIST',
  FETCH: 'FETCH_TIMELINES',
  FETCH_PENDING: 'FETCH_TIMELINES_PENDING',
  FETCH_SUCCESS: 'FETCH_TIMELINES_SUCCESS',
  FETCH_FAILURE: 'FETCH_TIMELINES_FAILURE',
  FETCH_ELEMENTS: 'FETCH_TIMELINE_ELEMENTS',
  FETCH_ELEMENTS_PENDING: 'FETCH_TIMELINE_ELEMENTS_PENDING',
  FETCH_ELEMENTS_SUCCESS: 'FETCH_TIMELINE_ELEMENTS_SUCCESS',
  FETCH_ELEMENTS_FAILURE: 'FETCH_TIMELINE_ELEMENTS_FAILURE',
  FETCH_ELEMENT_PAGE: 'FETCH_TIMELINE_ELEMENT_PAGE',
  FETCH_ELEMENT_PAGE_PENDING: 'FETCH_TIMELINE_ELEMENT_PAGE_PENDING',
  FETCH_ELEMENT_PAGE_SUCCESS: 'FETCH_TIMELINE_ELEMENT_PAGE_SUCCESS',
  FETCH_ELEMENT_PAGE_FAILURE: 'FETCH_TIMELINE_ELEMENT_PAGE_FAILURE',
  FETCH_STARRED_ELEMENTS: 'FETCH_STARRED_ELEMENTS',
  FETCH_STARRED_ELEMENTS_PENDING: 'FETCH_STARRED_ELEMENTS_PENDING',
  FETCH_STARRED_ELEMENTS_SUCCESS: 'FETCH_STARRED_ELEMENTS_SUCCESS',
  FETCH_STARRED_ELEMENTS_FAILURE: 'FETCH_STARRED_ELEMENTS_FAILURE',
  MARK_TIMELINE_READ: 'MARK_TIMELINE_READ',
  MARK_TIMELINE_ELEMENT_UNREAD: 'MARK_TIMELINE_ELEMENT_UNREAD',
  SEND_MESSAGE_FAILURE: 'SEND_MESSAGE_FAILURE',
  UPDATE_TIMELINE_NAME: 'UPDATE_TIMELINE_NAME',
  REFRESH: 'REFRESH_TIMELINES',
  REFRESHING: 'REFRESHING_TIMELINES',
  RESET_SYNC: 'RESET_TIMELINES_SYNC',
  STAR_TIMELINE_ELEMENT: 'STAR_TIMELINE_ELEMENT',
} as const;

/**
 * These fields end up at the top level of the action, beside type, so none of them may be called
 * type.
 */
interface UnreadElement {
  timelineId: TimelineId;
  timelineElementId: string;
  elementType?: string;
  isLastIncoming: boolean;
}

/**
 * Constants are in capitals and builders in camel case, so the spread and the functions don't
 * overwrite each other.
 */
export const TimelineActions = {
  ...types,
  /** With `shouldConfirm` a snackbar reports the success too, not only a failure. */
  delete: (timelineId: TimelineId, shouldConfirm = false) => ({
    type: types.DELETE,
    timelineId,
    shouldConfirm,
  }),
  // Has a type of its own rather than repeating the single deletion, and carries no shouldConfirm.
  deleteTimelines: (timelineIds: TimelineId[]) => ({ type: types.DELETE_MULTIPLE, timelineIds }),
  enterTimeline: (timelineId: TimelineId) => ({ type: types.ENTER_TIMELINE, timelineId }),
  enterTimelineCallList: (timelineId: TimelineId) => ({ type: types.ENTER_TIMELINE_CALL_LIST, timelineId }),
  // Carries no id, unlike entering, so a listener must know by itself which timeline was open.
  exitTimeline: () => ({ type: types.EXIT_TIMELINE }),
  exitTimelineCallList: () => ({ type: types.EXIT_TIMELINE_CALL_LIST }),
  fetch: () => ({ type: types.FETCH }),
  fetchElements: (timelineId: TimelineId) => ({ type: types.FETCH_ELEMENTS, timelineId }),
  // Without a token the field is present but undefined.
  fetchElementPage: (timelineId: TimelineId, pageToken?: string) => ({
    type: types.FETCH_ELEMENT_PAGE,
    timelineId,
    pageToken,
  }),
  fetchStarredElements: (timelineId: TimelineId) => ({ type: types.FETCH_STARRED_ELEMENTS, timelineId }),
  // Has no default: left out, shouldUpdateLocal arrives as undefined, not as false like
  // shouldConfirm in delete.
  markRead: (timelineId: TimelineId, shouldUpdateLocal?: boolean) => ({
    type: types.MARK_TIMELINE_READ,
    timelineId,
    shouldUpdateLocal,
  }),
  markUnread: (element: UnreadElement) => ({ type: types.MARK_TIMELINE_ELEMENT_UNREAD, ...element }),
  refresh: () => ({ type: types.REFRESH }),
  // Carries the wanted state instead of a toggle, so true stars the element, false removes the
  // star, and a repeated action asks for the same result.
  starTimelineElement: (timelineId: TimelineId, timelineElementId: string, starred: boolean) => ({
    type: types.STAR_TIMELINE_ELEMENT,
    timelineId,
    timelineElementId,
    starred,
  }),
  updateTimelineName: (timelineId: TimelineId, name: string) => ({
    type: types.UPDATE_TIMELINE_NAME,
    timelineId,
    name,
  }),
};
