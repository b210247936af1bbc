/** Joins the parts of an event's name: "Add Contact - Submit". */
export const eventName = (...parts: (string | null | undefined)[]): string => parts.join(' - ');
