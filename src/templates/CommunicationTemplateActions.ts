/*
 * Defines the Redux action types for saving, deleting and fetching templates, with creators for
 * the three that start a request; the saga answers these, and the reducer handles their PENDING,
 * SUCCESS and FAIL variants.
 */
import type { Schema } from '../generated/operations.generated';

export type TemplateInput = Schema['CommunicationTemplateInput'];

/**
 * The save keys say TEMPLATE but their strings say TEMPLATES, so match on the constants, not on a
 * retyped name. `as const` keeps each string a literal type.
 */
const types = {
  CREATE_OR_UPDATE_TEMPLATE: 'CREATE_OR_UPDATE_TEMPLATES',
  CREATE_OR_UPDATE_TEMPLATE_PENDING: 'CREATE_OR_UPDATE_TEMPLATES_PENDING',
  CREATE_OR_UPDATE_TEMPLATE_SUCCESS: 'CREATE_OR_UPDATE_TEMPLATES_SUCCESS',
  CREATE_OR_UPDATE_TEMPLATE_FAIL: 'CREATE_OR_UPDATE_TEMPLATES_FAIL',
  DELETE_TEMPLATE: 'DELETE_TEMPLATE',
  DELETE_TEMPLATE_PENDING: 'DELETE_TEMPLATE_PENDING',
  DELETE_TEMPLATE_SUCCESS: 'DELETE_TEMPLATE_SUCCESS',
  DELETE_TEMPLATE_FAIL: 'DELETE_TEMPLATE_FAIL',
  FETCH_TEMPLATES: 'FETCH_TEMPLATES',
  FETCH_TEMPLATES_PENDING: 'FETCH_TEMPLATES_PENDING',
  FETCH_TEMPLATES_SUCCESS: 'FETCH_TEMPLATES_SUCCESS',
  FETCH_TEMPLATES_FAIL: 'FETCH_TEMPLATES_FAIL',
} as const;

export const CommunicationTemplateActions = {
  ...types,
  /** `opened` is what the editing of a stored template began from. */
  createOrUpdate: ({ template, opened }: { template: TemplateInput; opened?: TemplateInput }) => ({
    type: types.CREATE_OR_UPDATE_TEMPLATE,
    template,
    opened,
  }),
  delete: (id: string) => ({ type: types.DELETE_TEMPLATE, id }),
  fetch: () => ({ type: types.FETCH_TEMPLATES }),
};
