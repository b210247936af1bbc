import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { getFirstRecord } from '../database/recordHelpers';
import type { TableName } from '../database/recordTypes';
import { useRecord } from '../database/useObservable';
import { logError } from '../utils/logError';
import { setParams } from './setParams';

interface Options {
  /** The column with the service's id. */
  idField: string;
  /** The route parameter that holds the local id. */
  param: string;
  /** Fetches the record from the service and stores it. */
  fetchAgain: (serviceId: number) => Promise<unknown>;
}

/**
 * The row that a screen shows. Fetching another contact's list removes it; the screen then fetches it again, and its
 * route gets the new local id. The value is undefined meanwhile, and null only if there is no such record.
 */
export function useLastingRecord<Name extends TableName>(
  tableName: Name,
  id: string | null | undefined,
  { idField, param, fetchAgain }: Options,
) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const record = useRecord(tableName, id);
  const [shown, setShown] = useState<{ id: string; serviceId: number }>();
  const [hasLooked, setHasLooked] = useState(false);

  const row = record.value;
  const serviceId = row?._getRaw(idField) as number | null | undefined;
  if (row && serviceId && row.id !== shown?.id) {
    setShown({ id: row.id, serviceId });
    setHasLooked(false);
  }
  const isRemoved = row === null && shown?.id === id;

  const look = useEffectEvent(async (missingId: number) => {
    await fetchAgain(missingId);
    const found = await getFirstRecord({ tableName, id: missingId, idField });
    if (found) setParams(navigation)({ [param]: found.id })();
  });
  const missingId = isRemoved && isFocused ? shown?.serviceId : undefined;
  useEffect(() => {
    if (!missingId) return;
    look(missingId)
      .catch((error) => logError('A removed record could not be fetched again', error))
      .finally(() => setHasLooked(true));
  }, [missingId]);

  return isRemoved && !hasLooked ? { ...record, value: undefined } : record;
}
