import { formatTimeLocales } from './dates';

// The entry loads this module before anything is drawn.
formatTimeLocales();
