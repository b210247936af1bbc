/**
 * Builds small drawings as SVG data addresses, so the examples have pictures without loading any.
 * The drawing has to be encoded, since the # of a colour would otherwise start the address's
 * fragment and cut the picture off there: #ffe7da becomes %23ffe7da.
 */
const picture = (drawing: string, width = 100, height = 100) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${drawing}</svg>`,
  )}`;

/** Stand-ins for people's pictures and for illustrations. */
export const face = picture(
  '<rect width="100" height="100" fill="#ffe7da"/><circle cx="50" cy="42" r="20" fill="#f08d3a"/><circle cx="50" cy="104" r="38" fill="#0f306e"/>',
);
export const side = picture(
  '<rect width="100" height="100" fill="#c7e8c5"/><path d="M0 100 50 30l50 70z" fill="#2b842a"/>',
);
/**
 * The card reaches to x 190 and y 130, beyond the default canvas of 100 by 100, so the size has to
 * be passed.
 */
export const illustration = picture(
  '<rect x="10" y="20" width="180" height="110" rx="12" fill="#d9e2fa"/><rect x="30" y="44" width="100" height="12" rx="6" fill="#0040db"/><rect x="30" y="68" width="140" height="12" rx="6" fill="#99b2f1"/><rect x="30" y="92" width="70" height="12" rx="6" fill="#99b2f1"/>',
  200,
  150,
);

/** The address of a file in `service/media`. */
export const sampleMedia = (name: string): string => `${location.origin}/media/${name}`;
