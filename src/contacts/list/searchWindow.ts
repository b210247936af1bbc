// Each key of a search can change every mounted row, so the lists keep few rows out of sight.

/** Drawn beyond the edges of the screen, in points. */
export const SEARCH_DRAW_DISTANCE = 100;
/** Rows kept for recycling. They stay mounted and are given new contacts like the visible ones. */
export const SPARE_ROWS = 3;
