/*
 * Lets the user search for a number by a short term of letters and digits and pick one from the
 * results. The typed query and the last submitted term are kept apart, so results stay tied to the
 * term that was searched while the user edits the field. The request, the pending flag, the list
 * and the selection belong to the parent and arrive as props. Depending on these, the page shows
 * tips, a spinner, a no-results text, the result rows or an error.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Divider from '../../components/Divider.component';
import Icon from '../../components/Icon.component';
import SearchBar from '../../components/inputs/SearchBar.component';
import type { TextKey } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import {
  CenteredPage,
  ErrorBlock,
  NumberRow,
  PendingBlock,
  type ChoosePhoneNumberProps,
} from './numberListParts.component';
import { AREA_CODE_LENGTH } from './setupConstants';
import { vanityColumns } from './vanityColumns';

/**
 * Checked on submit, unlike the maximum, which the search field enforces while typing through
 * maxLength.
 */
const MIN_TERM_LENGTH = 2;
const MAX_TERM_LENGTH = 5;

type Props = ChoosePhoneNumberProps & { hasParentheses: boolean };

/**
 * Needs at least one number, because the first one is read without a check; renderOutcome handles
 * the empty list before it gets here.
 */
function Results({ searchedTerm, ...props }: Props & { searchedTerm: string }) {
  const { areaCode, availableNumbers } = props;
  // Skips the first two characters, such as +1, and compares the area code that follows. If
  // AREA_CODE_LENGTH is 3, +14805550100 gives 480, so a search in 602 shows the note about
  // alternatives. The first number decides for the whole list.
  const isElsewhere = availableNumbers[0].phoneNumber.slice(2, 2 + AREA_CODE_LENGTH) !== areaCode;
  return (
    <>
      {isElsewhere && (
        <Typography.body2 center style={styles.lead}>
          {translate('vanitySearch.alternateOptions', { areaCode })}
        </Typography.body2>
      )}
      <View role="radiogroup">
        {availableNumbers.map((number) => {
          // Splits the number into columns of a character with an optional digit beneath it. The
          // characters joined together form the row's accessibility label, so the number is
          // announced as one text.
          const columns = vanityColumns(number, searchedTerm, props.hasParentheses);
          const isSelected = number.phoneNumber === props.selectedNumber;
          // The false marks the number as not coming from the pool, and the vanity name goes along
          // with it to the parent.
          return (
            <NumberRow
              isSelected={isSelected}
              key={number.phoneNumber}
              label={columns.map(({ character }) => character).join('')}
              onPress={() => props.onSelectNumber(number.phoneNumber, false, number.vanityName)}
            >
              <View style={styles.columns}>
                {columns.map(({ character, digit, isMatch }, position) => (
                  <View key={position} style={styles.column}>
                    <Typography.title strong={isMatch} type={isSelected ? 'link' : 'normal'}>
                      {character}
                    </Typography.title>
                    {digit !== undefined && (
                      <Typography.caption type={isSelected ? 'link' : 'subtle'}>{digit}</Typography.caption>
                    )}
                  </View>
                ))}
              </View>
            </NumberRow>
          );
        })}
      </View>
    </>
  );
}

/**
 * The example is nested inside the same text element, so it continues the sentence in bold and
 * wraps with it.
 */
const Tip = ({ text, example }: { text: TextKey; example?: TextKey }) => (
  <View style={styles.tip}>
    <Icon color={colors.colorGreenOrva} name="search" size={20} />
    <Typography.body2 style={styles.tipText}>
      {translate(text)}
      {example && <Typography.body2 strong>{translate(example)}</Typography.body2>}
    </Typography.body2>
  </View>
);

/**
 * Shown until a term has been submitted. On a phone keypad GYM is 496, so the sample stands for
 * 480-555-4496.
 */
const Tips = () => (
  <>
    <Typography.body1 center strong style={styles.lead}>
      {translate('vanitySearch.description')}
    </Typography.body1>
    <View style={styles.box}>
      <Tip example="vanitySearch.tips.example1" text="vanitySearch.tips.tip1" />
      <Tip example="vanitySearch.tips.example2" text="vanitySearch.tips.tip2" />
      <Tip text="vanitySearch.tips.tip3" />
      <Typography.caption center type="subtle">
        {translate('vanitySearch.tips.description')}
      </Typography.caption>
      <Typography.monoNumberHeader4 center>
        480-555-4
        <Typography.monoNumberHeader4 strong type="brand">
          GYM
        </Typography.monoNumberHeader4>
      </Typography.monoNumberHeader4>
    </View>
  </>
);

const NothingFound = () => (
  <>
    <Typography.body1 center style={styles.lead}>
      {translate('errors.noResults')}
    </Typography.body1>
    <View style={styles.box}>
      <Typography.overline strong>{translate('vanitySearch.noResults.searchTips')}</Typography.overline>
      <Divider dividerColor={colors.colorGreenOrva} />
      <Tip example="vanitySearch.noResults.example1" text="vanitySearch.noResults.tip1" />
      <Tip example="vanitySearch.noResults.example2" text="vanitySearch.noResults.tip2" />
    </View>
  </>
);

/** The search for a number that spells a word or repeats digits. */
export function VanitySearch(props: Props) {
  const [query, setQuery] = useState('');
  const [searchedTerm, setSearchedTerm] = useState('');
  // True if any character is not an unaccented letter or a digit, such as the hyphen in A-1. An
  // empty query counts as valid here and is stopped by the length check on submit.
  const isQueryInvalid = /[^a-zA-Z0-9]/.test(query);

  // Typing changes the query alone, so after a search for GYM the results stay while the user
  // types GYMS. Emptying the field also drops the selection and the searched term, which brings
  // the tips back.
  const searchBarUpdated = (text: string) => {
    setQuery(text);
    if (text) return;
    props.onSelectNumber(null);
    setSearchedTerm('');
  };

  const submitVanityQuery = () => {
    // A single letter or an invalid character makes submit do nothing, and earlier results and the
    // selection stay.
    if (query.length < MIN_TERM_LENGTH || isQueryInvalid) return;
    // The stored term and the requested one are both in upper case, so the columns are matched
    // against exactly what was searched: gym becomes GYM in both places.
    setSearchedTerm(query.toUpperCase());
    props.requestAvailableVanityNumbers(query.toUpperCase());
  };

  // Clears the field through searchBarUpdated first, so no vanity selection is carried over when
  // the mode is switched off.
  const cancel = () => {
    searchBarUpdated('');
    props.setMode(false);
  };

  // Called when nothing is pending. The order matters: without a term an empty list means that no
  // search was made, and Results must not receive an empty list.
  const renderOutcome = () => {
    if (!searchedTerm) return <Tips />;
    if (props.availableNumbers.length === 0) return <NothingFound />;
    return !props.error && <Results {...props} searchedTerm={searchedTerm} />;
  };

  // The caption about invalid input stays mounted and changes its type, so the page below does not
  // jump when the message appears. While the query is valid it is hidden from screen readers.
  return (
    <View style={styles.search}>
      <SearchBar
        autoFocus
        clearSearch={() => searchBarUpdated('')}
        isQueryInvalid={isQueryInvalid}
        maxLength={MAX_TERM_LENGTH}
        onCancel={cancel}
        onChangeText={searchBarUpdated}
        onSubmitEditing={submitVanityQuery}
        placeholder={translate('vanitySearch.barPlaceholder')}
        query={query}
      />
      <Typography.caption
        aria-hidden={!isQueryInvalid}
        style={styles.caption}
        type={isQueryInvalid ? 'error' : 'reversed'}
      >
        {translate('vanitySearch.invalidQuery')}
      </Typography.caption>
      <CenteredPage>
        <PendingBlock {...props} />
        {!props.pending && renderOutcome()}
        <ErrorBlock {...props} />
      </CenteredPage>
    </View>
  );
}

/**
 * The minimum column width keeps narrow characters from crowding together, and the centring puts
 * each digit under its letter.
 */
const styles = StyleSheet.create({
  search: { flex: 1, paddingTop: spacing.s2 },
  caption: { marginHorizontal: spacing.s4 },
  lead: { marginVertical: spacing.s3 },
  columns: { flexDirection: 'row' },
  column: { alignItems: 'center', minWidth: 14 },
  box: {
    alignSelf: 'stretch',
    gap: spacing.s2,
    padding: spacing.s3,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.colorGreenOrva,
  },
  tip: { flexDirection: 'row', alignItems: 'center', gap: spacing.s1 },
  tipText: { flexShrink: 1 },
});
