/*
 * Asks a maps service for address suggestions and for the details of a chosen one. Both lookups go
 * through one request helper, which turns a failed connection or an unreadable body into a
 * PlaceSearchError. A suggestion's placeId is what leads from the first lookup to the second.
 */
import { settings } from '../../config/settings';

export type AddressComponent = { types?: string[]; long_name: string; short_name: string };
export type Place = { address_components?: AddressComponent[]; formatted_address?: string; name?: string };
export type AddressOption = { line1: string; line2: string; placeId: string };

type Prediction = { place_id: string; structured_formatting: { main_text: string; secondary_text?: string } };

/** A search error that is safe to log: the request URL contains the API key. */
class PlaceSearchError extends Error {
  override name = 'PlaceSearchError';

  constructor(
    message: string,
    readonly status?: number,
  ) {
    super(message);
  }
}

/**
 * Values are encoded but names are not, so parameter names must be plain: 'Mill Road' is sent as
 * 'Mill%20Road'.
 */
async function ask(path: string, parameters: Record<string, string>): Promise<Record<string, unknown>> {
  const query = Object.entries(parameters).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  // The caught failure is not passed on, so the new error has neither the URL nor the key in its
  // message.
  const response = await fetch(`${settings.placesUrl}/${path}/json?${query.join('&')}`).catch(() => {
    throw new PlaceSearchError('No connection');
  });
  const body: unknown = await response.json().catch(() => null);
  // The null test is needed as well, since typeof null is 'object' and a body that fails to parse
  // becomes null.
  if (typeof body !== 'object' || body === null) throw new PlaceSearchError('No JSON', response.status);
  return body as Record<string, unknown>;
}

/** Places whose address begins like the text. A build without a maps service finds none. */
export async function findPlaces(key: string, input: string, sessionToken: string): Promise<AddressOption[]> {
  if (!settings.placesUrl) return [];
  const { predictions } = await ask('autocomplete', { key, input, sessionToken });
  if (!Array.isArray(predictions)) throw new PlaceSearchError('No predictions');
  return (predictions as Prediction[]).map(({ place_id: placeId, structured_formatting: texts }) => ({
    line1: texts.main_text,
    line2: texts.secondary_text ?? '',
    placeId,
  }));
}

export async function getPlace(
  key: string,
  placeid: string,
  sessionToken: string,
): Promise<Place | undefined> {
  const fields = 'address_component,formatted_address,name';
  // An answer without a result gives undefined, while findPlaces throws when its list is missing.
  const { result } = await ask('details', { placeid, fields, sessionToken, key });
  return result as Place | undefined;
}
