/** The address from which a view loads a file. On a phone a stored address stays valid. */
export const useFileAddress = (address: string): string | undefined => address;
