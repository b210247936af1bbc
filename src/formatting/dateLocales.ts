import dayjs, { type ConfigType } from 'dayjs';
import spanish from 'dayjs/locale/es';
import french from 'dayjs/locale/fr';
import chinese from 'dayjs/locale/zh-cn';

interface Language {
  /** The names and the named formats. */
  locale: ILocale;
  /** The layout of a day without a year. */
  monthAndDay: string;
  /** Changes the order and the punctuation that are left of the English layout. */
  arrange: (layout: string) => string;
}

const LANGUAGES: Record<string, Language | undefined> = {
  es: {
    locale: spanish,
    monthAndDay: 'D MMM',
    arrange: (layout) =>
      layout
        .replace('MMMM YYYY', 'MMMM [de] YYYY')
        .replace('lll', 'll LT')
        .replace(/\bll\b/, 'D MMM YYYY'),
  },
  fr: { locale: french, monthAndDay: 'D MMM', arrange: (layout) => layout.replace('ddd,', 'ddd') },
  zh: {
    locale: chinese,
    monthAndDay: 'M月D日',
    arrange: (layout) =>
      layout
        .replaceAll(',', '')
        .replace(/^(d+) (LL|ll|M月D日)/, '$2 $1')
        .replace('MMMM YYYY', 'YYYY年M月'),
  },
};

let inEffect: Language | undefined;

/** Dates are written in this language from now on; in English if it is none of the others. */
export function setDateLanguage(language: string): void {
  inEffect = LANGUAGES[language];
  dayjs.locale(inEffect?.locale ?? 'en');
}

/** Formats by an English layout. In another language its date and its clock time take that language's form. */
export function formatLayout(time: ConfigType, layout: string): string {
  if (!inEffect) return dayjs(time).format(layout);
  const localized = layout
    .replace(/MMMM Do?,? YYYY|D MMMM YYYY/, 'LL')
    .replace(/MMM(\[\.\])? Do?,? YYYY/, 'll')
    .replace(/MMM(\[\.\])? Do?/, inEffect.monthAndDay)
    .replace(/hh?:mm ?a/i, 'LT')
    .replace(' [at]', '');
  return dayjs(time).format(inEffect.arrange(localized));
}
