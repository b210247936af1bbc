/*
 * Supplies the choices of the form's three select fields as pairs of a translated label and the
 * value the service expects. The same lists also serve to check stored values and to name the
 * identifier in an error message, so removing an entry makes drafts that hold it lose their
 * choice.
 */
import type { TextKey } from '../../../i18n/textKeys';
import { translate } from '../../../i18n/translate';

const TEXTS = 'callerVerificationSettings';

/** The service's values by the keys of their labels, in the order of the lists. */
const BUSINESS_TYPES = {
  sole: 'Sole Proprietorship',
  partner: 'Partnership',
  coporation: 'Corporation',
  cooperative: 'Co-operative',
  llc: 'Limited Liability Corporation',
  nonprofit: 'Non-profit Corporation',
};

/**
 * A key is the last part of its label's text key, so its spelling must match the texts. The value
 * is what is stored and sent: materials finds the label, RAW_MATERIALS goes into the form.
 */
const INDUSTRIES = {
  automative: 'AUTOMOTIVE',
  agriculture: 'AGRICULTURE',
  banking: 'BANKING',
  consumer: 'CONSUMER',
  education: 'EDUCATION',
  electronics: 'ELECTRONICS',
  engineering: 'ENGINEERING',
  energy: 'ENERGY',
  oilAndGas: 'OIL_AND_GAS',
  fastConsumer: 'FAST_MOVING_CONSUMER_GOODS',
  financial: 'FINANCIAL',
  fintech: 'FINTECH',
  food: 'FOOD_AND_BEVERAGE',
  government: 'GOVERNMENT',
  healthcare: 'HEALTHCARE',
  hospitality: 'HOSPITALITY',
  insurance: 'INSURANCE',
  jewelry: 'JEWELRY',
  legal: 'LEGAL',
  manufacturing: 'MANUFACTURING',
  online: 'ONLINE',
  materials: 'RAW_MATERIALS',
  nonprofit: 'NOT_FOR_PROFIT',
  realEstate: 'REAL_ESTATE',
  religion: 'RELIGION',
  retail: 'RETAIL',
  technology: 'TECHNOLOGY',
  telecommunication: 'TELECOMMUNICATION',
  transporation: 'TRANSPORTATION',
  travel: 'TRAVEL',
};

/**
 * The values are also the keys of the placeholder table for registration numbers. One without an
 * entry there would get no dashes and no hint.
 */
const IDENTIFIERS = { duns: 'DUNS', ein: 'EIN' };

/**
 * Object.keys returns these names in the order they are written, which sets the order of the list.
 * The generic key type lets textOf build its text key from known names.
 */
const optionsOf = <Key extends string>(values: Record<Key, string>, textOf: (key: Key) => TextKey) =>
  (Object.keys(values) as Key[]).map((key) => ({ label: translate(textOf(key)), value: values[key] }));

/**
 * A function rather than a constant, so the labels are translated at the time of the call and not
 * when the module loads.
 */
export const getBusinessTypeOptions = () =>
  optionsOf(BUSINESS_TYPES, (key) => `${TEXTS}.businessTypes.${key}`);
export const getBusinessIndustryOptions = () =>
  optionsOf(INDUSTRIES, (key) => `${TEXTS}.businessIndustries.${key}`);
export const getRegistrationIdenfierOptions = () =>
  optionsOf(IDENTIFIERS, (key) => `${TEXTS}.registrationIdentifiers.${key}`);
