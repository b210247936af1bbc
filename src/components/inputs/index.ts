/** The fields that screens build their forms of. Modules of this folder import each other's files instead. */
export { default as AddressAutoComplete } from './AddressAutoCompleteInput.component';
export { default as AddressInput } from './AddressInput.component';
export { default as Input } from './Input.component';
export { default as MultilineInput } from './MultilineInput.component';
export { default as PhoneInput } from './PhoneInput.component';
export { default as SearchBar } from './SearchBar.component';
export { default as SnapInput } from './SnapInput.component';
