/*
 * Defines the GraphQL documents for listing, saving and deleting templates and for listing merge
 * fields, each typed by the generated operations.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

/**
 * The list and the save share this fragment, so both return a template in the same shape. A
 * document that spreads it must also interpolate it, or the fragment would be undefined there.
 */
const templateFields = gql`
  fragment TemplateFields on CommunicationTemplate {
    id
    mediaType
    templateKind
    title
    subject
    content
    updatedOn
    createdOn
  }
`;

export const templatesQuery: Documents['templatesQuery'] = gql`
  query {
    getTemplates {
      templates {
        ...TemplateFields
      }
      count
    }
  }
  ${templateFields}
`;

export const saveTemplateMutation: Documents['saveTemplateMutation'] = gql`
  mutation ($template: CommunicationTemplateInput) {
    createOrUpdateTemplate(template: $template) {
      ...TemplateFields
    }
  }
  ${templateFields}
`;

export const deleteTemplateMutation: Documents['deleteTemplateMutation'] = gql`
  mutation ($id: String) {
    deleteTemplate(id: $id)
  }
`;

export const mergeFieldListQuery: Documents['mergeFieldListQuery'] = gql`
  query {
    getMergeFields {
      categories {
        label
        options {
          label
          type
          value
        }
      }
    }
  }
`;
