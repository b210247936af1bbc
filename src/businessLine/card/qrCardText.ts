import { fitsInQRCode } from '../../components/QRCode.component';
import { formatVCard, type CardUser } from './formatVCard';

/**
 * The vCard for a QR code. A photo never fits one; if the rest is too long too, only names, e-mail and numbers stay.
 */
export function qrCardText(user: CardUser, businessNumber?: string | null): string {
  const card = formatVCard({ ...user, profilePhotoData: undefined }, businessNumber);
  if (fitsInQRCode(card)) return card;
  const { givenName, familyName, email, phone, phoneType, phone2, phone2Type } = user;
  return formatVCard({ givenName, familyName, email, phone, phoneType, phone2, phone2Type }, businessNumber);
}
