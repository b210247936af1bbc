/*
 * Draws the feedback form as one controlled input: the parent owns the text and hears of changes
 * through `onChange`. An empty placeholder falls back to the translated one, just as a missing one
 * does.
 */
import MultilineInput from '../../components/inputs/MultilineInput.component';
import Page from '../../components/Page.component';
import { translate } from '../../i18n/translate';

interface Props {
  text: string;
  placeholder?: string;
  onChange: (text: string) => void;
}

export const FeedbackFormScreen = ({ text, placeholder, onChange }: Props) => (
  <Page isScrollView>
    <MultilineInput
      autoFocus
      height={240}
      maxLength={2000}
      onChange={onChange}
      placeholder={placeholder || translate('moreScreen.placeholderText')}
      trackId="share-feedback-form"
      value={text}
    />
  </Page>
);
