import { getPhoneTypeName } from '../../formatting/phoneTypeName';
import type { SelectOption } from './SelectOption';

const toOption = (type: string): SelectOption => ({ value: type, label: getPhoneTypeName(type) });

/** The offered types and the present one, which may be stored in other letter case. */
export function getTypeChoices(types: readonly string[], present?: string | null) {
  const options = types.map(toOption);
  const offered = options.find(({ label }) => label === getPhoneTypeName(present));
  return { options, selected: present ? (offered ?? toOption(present)) : undefined };
}
