import { useEffect, useRef, useState } from 'react';
import { randomUuid } from '../../host/digest';
import { logError } from '../../utils/logError';
import { AddressAutoCompleteSelectComponent, isSearched } from './AddressAutoCompleteSelect.component';
import { findPlaces, getPlace, type AddressOption, type Place } from './placeSearch';

type Props = {
  currentSelection?: string | null;
  isOneLine?: boolean;
  placesAutoCompleteKey: string;
  onAddressSelect: (place: Place | undefined, mainText: string) => void;
  onCustomAddressSelect: (text: string) => void;
  onQuery: (text: string) => void;
};

/** Searches for places while the user types. Each opening of the sheet is one search session. */
export function AddressAutoCompleteSelectContainer(props: Props) {
  const { currentSelection, placesAutoCompleteKey: key, onQuery } = props;
  const [sessionToken] = useState(randomUuid);
  const [query, setQuery] = useState(currentSelection ?? '');
  const [addressOptions, setAddressOptions] = useState<AddressOption[]>([]);

  // Drop responses to an outdated query.
  useEffect(() => {
    if (!isSearched(query)) return;
    let isCurrent = true;
    findPlaces(key, query, sessionToken).then(
      (found) => {
        if (isCurrent) setAddressOptions(found);
      },
      (error: unknown) => logError('findPlaces', error),
    );
    return () => {
      isCurrent = false;
    };
  }, [key, query, sessionToken]);

  const changeQuery = (text: string) => {
    setQuery(text);
    if (!isSearched(text)) setAddressOptions([]);
    onQuery(text);
  };

  // Only the last pick counts, and none after the sheet has closed.
  const pick = useRef('');
  useEffect(
    () => () => {
      pick.current = '';
    },
    [],
  );
  const select = async (placeId: string, mainText: string) => {
    pick.current = placeId;
    // Done takes this text if it is tapped before the details have arrived.
    onQuery(mainText);
    try {
      const place = await getPlace(key, placeId, sessionToken);
      if (pick.current === placeId) props.onAddressSelect(place, mainText);
    } catch (error) {
      logError('getPlace', error);
    }
  };

  return (
    <AddressAutoCompleteSelectComponent
      addressOptions={addressOptions}
      isOneLine={props.isOneLine}
      onAddCustomAddress={props.onCustomAddressSelect}
      onClearSearch={() => changeQuery('')}
      onQueryChange={changeQuery}
      onSelect={(placeId, mainText) => void select(placeId, mainText)}
      query={query}
    />
  );
}
