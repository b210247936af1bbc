/*
 * Turns the signed-in user into the sections of an editable form, and the edited form back into a
 * partial user. A field carries the value it was built with beside the current one, so validation
 * and saving can compare the two. Values are read from the user along a dotted path by
 * mapUserToFields and written back along the same path by getUser, which makes the paths the
 * contract between both directions. The address is one field here but seven properties of the
 * company, so its two converters must stay mirror images.
 */
import type { AddressValue } from '../../components/inputs/addressFields';
import { CustomFields } from '../../contacts/customFields/CustomFields';
import { getFieldError as checkValue } from '../../contacts/edit/fieldChecks';
import { formatUrl } from '../../device/webAddresses';
import { layOutNumber } from '../../formatting/callNumbers';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import type { CurrentUser } from '../../state/sessionTypes';
import { capitalize } from '../../utils/capitalize';
import { isSameInput } from '../../utils/isSameInput';

type Text = string | null | undefined;
type Company = NonNullable<CurrentUser['companyProfile']>;
type TextType = 'email' | 'familyName' | 'givenName' | 'orvaPhone' | 'text' | 'url';

export type ProfileUser = CurrentUser & { orvaPhoneNumber?: Text };
type PhoneValue = { number?: Text; type?: Text };
export type ProfileAddress = AddressValue & { regionCode?: Text };

interface FieldDefinition {
  label: string;
  /** Into the user, or with "companyProfile." into the company. */
  valuePath: string;
  type: TextType | 'address' | 'phone';
}

type Values<Type, Value> = { type: Type; original?: Value; value?: Value };
/**
 * The type decides the shape of the value: text, a number with its type, or an address. Checking
 * type is therefore enough for getUser to handle value and original without casts.
 */
export type ProfileField = Omit<FieldDefinition, 'type'> & { key: string } & (
    Values<TextType, Text> | Values<'phone', PhoneValue> | Values<'address', ProfileAddress>
  );

export interface ProfileSection {
  title: string;
  fields: ProfileField[];
}

const field = (label: string, valuePath: string, type: FieldDefinition['type']) => ({
  label,
  valuePath,
  type,
});

/**
 * A phone's path also stands for a second property, the path with "Type" added. The address has
 * the whole company as its path, because its parts lie directly on the company.
 */
export const profileSectionDefinitions = [
  {
    title: 'My profile',
    fields: [
      field('First name', 'givenName', 'givenName'),
      field('Last name', 'familyName', 'familyName'),
      field('Email', 'email', 'email'),
      field('Job title', 'title', 'text'),
      field('Phone 1', 'phone', 'phone'),
      field('Phone 2', 'phone2', 'phone'),
    ],
  },
  {
    title: 'Business profile',
    fields: [
      field('Business name', 'companyProfile.companyName', 'text'),
      field('Email', 'companyProfile.email', 'email'),
      field('Orva Phone', 'orvaPhoneNumber', 'orvaPhone'),
      field('Website', 'companyProfile.website', 'url'),
    ],
  },
  { title: 'Company address', fields: [field('Company address', 'companyProfile', 'address')] },
];

/** The user as the fields write it when they are left: numbers formatted, the website with its scheme. */
export const adjustFieldsOnUser = (user: ProfileUser): ProfileUser => ({
  ...user,
  phone: user.phone && layOutNumber(user.phone),
  phone2: user.phone2 && layOutNumber(user.phone2),
  orvaPhoneNumber: formatPhoneNumber(user.orvaPhoneNumber, false),
  companyProfile: { ...user.companyProfile, website: formatUrl(user.companyProfile?.website) },
});

/**
 * Follows the path one name at a time: "companyProfile.email" reads the company, then its email. A
 * null or missing owner gives undefined instead of throwing. The cast is not checked at run time,
 * so a path must end at a text.
 */
const readText = (user: ProfileUser, valuePath: string) =>
  valuePath
    .split('.')
    .reduce<unknown>((owner, name) => (owner as Record<string, unknown> | null)?.[name], user) as Text;

/**
 * For "phone2" this reads phone2 and phone2Type. getUser writes the pair back under the same two
 * names.
 */
export function transformUserPhone(user: ProfileUser, valuePath: string): PhoneValue {
  const type = readText(user, `${valuePath}Type`) ?? '';
  return {
    number: readText(user, valuePath),
    type: capitalize(type),
  };
}

/**
 * The names cross over here: the form's region is the label that is shown, while the company's
 * region is the code. parseUserAddress crosses them back, so a change to one needs the same change
 * to the other.
 */
export const transformUserAddress = ({ companyProfile: company }: ProfileUser): ProfileAddress => ({
  line1: company?.address1,
  line2: company?.address2,
  countryCode: company?.country,
  locality: company?.locality,
  postalCode: company?.postalCode,
  region: company?.regionLabel,
  regionCode: company?.region,
});

export const parseUserAddress = (address: ProfileAddress = {}): Company => ({
  address1: address.line1,
  address2: address.line2,
  country: address.countryCode,
  locality: address.locality,
  postalCode: address.postalCode,
  region: address.regionCode,
  regionLabel: address.region,
});

export const mapUserToFields = (definitions: FieldDefinition[], user: ProfileUser): ProfileField[] =>
  definitions.map(({ label, type, valuePath }) => {
    // "Phone 1" becomes "phone-1". Both profile sections have a field "Email", so a key is unique
    // within its section but not across the form.
    const named = { key: label.toLowerCase().replaceAll(' ', '-'), label, valuePath };
    // Both start as the same object for phones and addresses. An edit has to put a new object into
    // value, since changing it in place would change the original too and hide the edit.
    const holding = <Value>(value: Value) => ({ ...named, original: value, value });
    if (type === 'address') return { ...holding(transformUserAddress(user)), type };
    if (type === 'phone') return { ...holding(transformUserPhone(user, valuePath)), type };
    return { ...holding(readText(user, valuePath)), type };
  });

export const getEditUserSections = ({ currentUser }: { currentUser: ProfileUser }): ProfileSection[] =>
  profileSectionDefinitions.map(({ title, fields }) => ({
    title,
    fields: mapUserToFields(fields, currentUser),
  }));

/** The rules are those of the contact form, where an e-mail address as plain text is a custom field. */
export const getFieldError = ({ type, value }: Pick<ProfileField, 'type' | 'value'>) =>
  checkValue({ type: type === 'email' ? CustomFields.EMAIL : type, value });

const isChanged = ({ original, value }: ProfileField): boolean => !isSameInput(value, original);

/** A stored value that breaks a rule must not keep the user from saving another one. */
export const validate = (sections: ProfileSection[]) => ({
  isValid: !sections.some(({ fields }) => fields.some((field) => isChanged(field) && getFieldError(field))),
});

type Provinces = Record<string, readonly { label?: string; value?: unknown }[] | undefined>;

/** An unchanged region keeps its code, also while the provinces are not loaded. */
function findRegionCode(
  { countryCode, region }: ProfileAddress,
  original: ProfileAddress | undefined,
  provinces: Provinces,
): Text {
  // The label and the country must both be as before. The same label under another country has to
  // be looked up again.
  if (countryCode === original?.countryCode && region === original?.region) return original?.regionCode;
  // A country or label that is not found still gives a string, not undefined, so getUser's last
  // filter does not drop it and the former code does not linger beside a new region.
  return String(provinces[countryCode ?? '']?.find(({ label }) => label === region)?.value ?? '');
}

interface FilledForm {
  formSections: ProfileSection[];
  /** Leaves out what the user did not change. */
  onlyUpdates?: boolean;
  provinces?: Provinces;
}

/** The values of the form as fields of the user. */
export function getUser({ formSections, onlyUpdates = false, provinces = {} }: FilledForm) {
  const own: Record<string, Text> = {};
  const company: Record<string, Text> = {};
  for (const field of formSections.flatMap(({ fields }) => fields)) {
    if (onlyUpdates && !isChanged(field)) continue;
    const { type, value, valuePath, original } = field;
    // "companyProfile.website" splits into an owner and the company's property, while "title"
    // leaves companyName undefined and goes to the user itself. A phone is written as a pair even
    // if just its type changed. The orvaPhone field matches no branch, so it is shown in the form
    // but not returned.
    const [name, companyName] = valuePath.split('.');
    if (type === 'address') {
      const regionCode = findRegionCode(value ?? {}, original, provinces);
      // With onlyUpdates, the address is compared part by part: after a change of the postal code
      // alone, postalCode is the one part returned. Otherwise there is nothing to compare with,
      // and each part that is defined is kept.
      const before: object = onlyUpdates ? parseUserAddress(original) : {};
      const parts = Object.entries(parseUserAddress({ ...value, regionCode }));
      const changed = parts.filter(([part, text]) => text !== (before as Record<string, Text>)[part]);
      Object.assign(company, Object.fromEntries(changed));
    } else if (type === 'phone') Object.assign(own, { [name]: value?.number, [`${name}Type`]: value?.type });
    else if (companyName) company[companyName] = value;
    else if (type !== 'orvaPhone') own[name] = value;
  }
  // Drops undefined but keeps null and empty text, so a field that the user cleared is still
  // returned.
  const defined = (values: object) =>
    Object.fromEntries(Object.entries(values).filter(([, value]) => value !== undefined));
  // companyProfile is present even when nothing in it changed, and is then an empty object.
  return { ...defined(own), companyProfile: defined(company) } as Partial<CurrentUser>;
}
