import dayjs, { type ConfigType } from 'dayjs';
import spanish from 'dayjs/locale/es';
import french from 'dayjs/locale/fr';
import chinese from 'dayjs/locale/zh-cn';

/** Each language's names and named formats, and its layout of a day without a year. */
const LANGUAGES: Record<string, { locale: ILocale; monthAndDay: string } | undefined> = {
  es: { locale: spanish, monthAndDay: 'D MMM' },
  fr: { locale: french, monthAndDay: 'D MMM' },
  zh: { locale: chinese, monthAndDay: 'M[月]D[日]' },
};

let monthAndDay: string | undefined;

/** Dates are written in this language from now on; in English if it is none of the others. */
export function setDateLanguage(language: string): void {
  const { locale = 'en', monthAndDay: layout } = LANGUAGES[language] ?? {};
  dayjs.locale(locale);
  monthAndDay = layout;
}

/** Formats by an English layout. In another language its date and its clock time take that language's form. */
export function formatLayout(time: ConfigType, layout: string): string {
  if (!monthAndDay) return dayjs(time).format(layout);
  const localized = layout
    .replace(/MMMM Do?,? YYYY|D MMMM YYYY/, 'LL')
    .replace(/MMM(\[\.\])? Do?,? YYYY/, 'll')
    .replace(/MMM(\[\.\])? Do?/, monthAndDay)
    .replace(/hh?:mm ?a/i, 'LT')
    .replace(' [at]', '');
  return dayjs(time).format(localized);
}
