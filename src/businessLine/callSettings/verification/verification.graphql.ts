/*
 * Defines the mutation that submits a caller verification form and asks for nothing but a success
 * flag, so the resulting status has to be loaded separately.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../../../generated/operations.generated';

export const createShakenStirRequestMutation: Documents['createShakenStirRequestMutation'] = gql`
  mutation createShakenStirRequest($form: ShakenStirRequest!) {
    createShakenStirRequest(form: $form) {
      success
    }
  }
`;
