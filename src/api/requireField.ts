/**
 * Returns a field of a response's `data`, and throws if it is missing or null. The client reports GraphQL errors only
 * as missing fields.
 */
export function requireField<Data extends object, Name extends keyof Data>(
  response: { data?: Data | null },
  name: Name,
): NonNullable<Data[Name]> {
  const value = response.data?.[name];
  if (value === undefined || value === null) throw new Error(`The service's response lacks ${String(name)}`);
  return value;
}

/** Fails unless the mutation's result reports `success`. */
export function requireSuccess<Name extends string>(
  response: { data?: Partial<Record<Name, { success?: boolean | null } | null>> | null },
  name: Name,
): void {
  if (!response.data?.[name]?.success) throw new Error(`The service refused ${name}`);
}
