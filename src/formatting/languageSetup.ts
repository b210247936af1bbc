import { getTextLanguage } from '../i18n/translate';
import { setDateLanguage } from './dateLocales';
import { formatTimeLocales } from './dates';

// The entry loads this module before anything is rendered.
formatTimeLocales();
setDateLanguage(getTextLanguage());
