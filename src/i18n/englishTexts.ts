export const englishTexts = {};
