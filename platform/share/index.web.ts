/** The browser's share sheet; where it has none, the address is copied. */
export const openShareSheet = async (address: string, message: string, subject: string): Promise<void> => {
  if (navigator.share) await navigator.share({ url: address, text: message, title: subject });
  else await navigator.clipboard.writeText(`${message} ${address}`.trim());
};
