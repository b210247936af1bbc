/** The local service sets no cookies, and those of `localhost` belong to other programs too. */
export const clearCookies = (): void => {};
