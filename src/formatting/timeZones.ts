import { getDeviceTimezone } from '../device/appInfo';
import { translate } from '../i18n/translate';

// A locale has abbreviations only for its own region's zones, and formats the others as an offset.
const REGIONS = ['en-US', 'en-CA', 'en-GB', 'en-AU', 'en-IE', 'en-ZA', 'en-IN'];
const OFFSET = /^(?:GMT|UTC)([+-])(\d{1,2})(?::(\d\d))?$/;

function nameIn(region: string, timeZone: string, now: Date): string {
  const parts = new Intl.DateTimeFormat(region, { timeZone, timeZoneName: 'short' }).formatToParts(now);
  return parts.find(({ type }) => type === 'timeZoneName')?.value ?? '';
}

/** A zone without an abbreviation is formatted as in the time-zone database: +03, +0545. */
function abbreviationOf(timeZone: string, now: Date): string {
  const names = REGIONS.map((region) => nameIn(region, timeZone, now));
  const lettered = names.find((name) => !OFFSET.test(name));
  if (lettered) return lettered;
  const [, sign, hours, minutes = ''] = OFFSET.exec(names[0]) ?? ['', '', ''];
  return `${sign}${hours.padStart(2, '0')}${minutes}`;
}

/** The name of the device's time zone: "long" gives Eastern Standard Time, any other kind EST. */
export function getTimeZoneName(kind?: string, now = new Date()): string {
  const timeZone = getDeviceTimezone();
  if (!timeZone) return '';
  let abbreviation: string;
  try {
    abbreviation = abbreviationOf(timeZone, now);
  } catch {
    return ''; // The device's table of zones lacks this one.
  }
  return kind === 'long' ? translate(`timeZones.${abbreviation}`, { defaultValue: '' }) : abbreviation;
}
