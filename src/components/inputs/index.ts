/** The input set, for screens that take several fields at once. A single one is imported from its own file. */
export { default as AddressAutoComplete } from './AddressAutoCompleteInput.component';
export { default as AddressInput } from './AddressInput.component';
export { default as Input } from './Input.component';
export { default as MultilineInput } from './MultilineInput.component';
export { default as PhoneInput } from './PhoneInput.component';
export { default as SearchBar } from './SearchBar.component';
export { default as SnapInput } from './SnapInput.component';
