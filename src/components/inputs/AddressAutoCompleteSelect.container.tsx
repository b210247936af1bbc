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

/** Asks the maps service for places while somebody types. One opening of the sheet is one session there. */
export function AddressAutoCompleteSelectContainer(props: Props) {
  const { currentSelection, placesAutoCompleteKey: key, onQuery } = props;
  const [sessionToken] = useState(randomUuid);
  const [query, setQuery] = useState(currentSelection ?? '');
  const [addressOptions, setAddressOptions] = useState<AddressOption[]>([]);

  // An answer counts only while its text is still the one searched for.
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

  // The last pick wins, and none counts once the sheet is gone.
  const pick = useRef('');
  useEffect(
    () => () => {
      pick.current = '';
    },
    [],
  );
  const select = async (placeId: string, mainText: string) => {
    pick.current = placeId;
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
