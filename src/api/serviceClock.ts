/** How far the service's clock was ahead of the phone's at the last response. */
let aheadMs = 0;

/** The service's times may be rounded, and come from several machines. */
const TOLERANCE_MS = 5000;

/** A fetch that compares the clocks: the phone's may be wrong by hours. */
export async function fetchFromService(...request: Parameters<typeof fetch>): Promise<Response> {
  const response = await fetch(...request);
  const time = Date.parse(response.headers.get('date') ?? '');
  if (time) aheadMs = time - Date.now();
  return response;
}

/** The earliest time that the service's clock can have shown at a time by the phone's. */
export const toServiceTime = (phoneTime: number): number => phoneTime + aheadMs - TOLERANCE_MS;

/** The same for a stored time: since then a phone's clock that was right may have been set back. */
export function toPastServiceTime(storedTime: string): number {
  const phoneTime = Date.parse(storedTime);
  return Math.min(phoneTime, toServiceTime(phoneTime));
}

/** Whether a time by the service's clock is not before one by the phone's. */
export const isSince = (serviceTime: string | null | undefined, phoneTime: number): boolean =>
  Date.parse(serviceTime ?? '') >= toServiceTime(phoneTime);
