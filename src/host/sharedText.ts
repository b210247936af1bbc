export type SharedText = { message: string; subject?: string; url?: string };

/** Share sheets of Android take one text, so the link stands at its end. */
export const textOf = ({ message, url }: SharedText): string =>
  url && !message.includes(url) ? `${message} ${url}` : message;
