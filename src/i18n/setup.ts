import { formatTimeLocales } from '../formatting/dates';

// The entry loads this module before anything is drawn.
formatTimeLocales();
