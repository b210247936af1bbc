/**
 * Returns a field of a response's `data`, and throws if it is missing or null. The client reports GraphQL errors only
 * as missing fields.
 */
export function requireField<Data extends object, Name extends keyof Data>(
  result: { data?: Data | null },
  name: Name,
): NonNullable<Data[Name]> {
  const value = result.data?.[name];
  if (value === undefined || value === null) throw new Error(`The service's answer holds no ${String(name)}`);
  return value;
}

/** Fails unless the mutation's result reports `success`. */
export function requireSuccess<Name extends string>(
  result: { data?: Partial<Record<Name, { success?: boolean | null } | null>> | null },
  name: Name,
): void {
  if (!result.data?.[name]?.success) throw new Error(`The service refused ${name}`);
}
