export type SharedText = { message: string; subject?: string; url?: string };

/** Android's share sheet takes one text, so the link is appended to it. */
export const textOf = ({ message, url }: SharedText): string =>
  url && !message.includes(url) ? `${message} ${url}` : message;
