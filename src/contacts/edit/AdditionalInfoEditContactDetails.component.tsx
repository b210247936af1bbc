/*
 * Renders the birthday, website, social account and spouse name inputs of the contact form and
 * hands each edit to setFormContact. Birthday and website are rendered at all times, while a
 * social account or the spouse name gets an input only once the form holds an entry for it. Those
 * optional fields also go to the adder at the end. Their add callbacks store a blank entry, and
 * that entry is what makes the input appear on the next render.
 */
import { translate } from '../../i18n/translate';
import { SocialAccountType } from '../contactDetailRows';
import { ContactDetailsUrlInput } from './ContactDetailsUrlInput.component';
import { ContactDetailsDateInput } from './DateSelect.component';
import { replaceByCode, setAttribute, type SectionProps } from './formContact';
import {
  ContactDetailsTextInput,
  FieldAdder,
  Fields,
  Section,
  SectionHeader,
  type FieldProps,
} from './formParts';

const SOCIAL_FIELDS = [
  { type: SocialAccountType.LINKEDIN, label: 'linkedIn' },
  { type: SocialAccountType.FACEBOOK, label: 'facebook' },
  { type: SocialAccountType.TWITTER, label: 'twitter' },
] as const;

export const ContactDetailsSocialInput = (props: FieldProps & { trackId: string }) => (
  <ContactDetailsTextInput {...props} autoCapitalize="none" autoCorrect={false} />
);

export default function AdditionalInfoEditContactDetails({
  formContact,
  setFormContact,
  isNewContact,
}: SectionProps) {
  const setText = (name: 'birthday' | 'website' | 'spouseName') => (text: string | null) =>
    setFormContact(setAttribute(name, text));
  const socials = SOCIAL_FIELDS.map(({ type, label }) => {
    // Presence depends on the entry and not on its name. An account just added with a null name
    // therefore counts as present and gets its input, with nothing typed in it yet.
    const account = formContact.socialAccounts.find((entry) => entry.type === type);
    const setName = (name: string | null) =>
      setFormContact(replaceByCode('socialAccounts', 'type', { type, name }));
    return {
      type,
      label: translate(label),
      name: account?.name,
      setName,
      isPresent: Boolean(account),
      add: () => setName(null),
    };
  });
  // An empty string counts as present and null does not, unlike a plain truthiness test, which
  // would hide the input as soon as its text is deleted. For the same reason add writes '' here,
  // where the social accounts can start from null.
  const spouse = {
    label: translate('spouseName'),
    isPresent: typeof formContact.spouseName === 'string',
    add: () => setText('spouseName')(''),
  };

  return (
    <Section>
      <SectionHeader title={translate('additionalInfo')} />
      <Fields>
        <ContactDetailsDateInput
          handleOnUpdate={setText('birthday')}
          isNewContact={isNewContact}
          label={translate('birthday')}
          testID="birthday"
          value={formContact.birthday}
        />
        <ContactDetailsUrlInput
          handleOnUpdate={setText('website')}
          isNewContact={isNewContact}
          label={translate('website')}
          trackId="websiteURL"
          value={formContact.website}
        />
        {socials
          .filter(({ isPresent }) => isPresent)
          .map(({ type, label, name, setName }) => (
            <ContactDetailsSocialInput
              handleOnUpdate={setName}
              isNewContact={isNewContact}
              key={type}
              label={label}
              trackId={`Social-${type}`}
              value={name}
            />
          ))}
        {spouse.isPresent && (
          <ContactDetailsTextInput
            handleOnUpdate={setText('spouseName')}
            isNewContact={isNewContact}
            label={spouse.label}
            value={formContact.spouseName}
          />
        )}
        <FieldAdder fields={[...socials, spouse]} label={translate('addAdditionalInfo')} />
      </Fields>
    </Section>
  );
}
