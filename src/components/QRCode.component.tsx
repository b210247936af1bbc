import { create, type BitMatrix } from 'qrcode';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Picture } from '../host/picture';
import { colors } from '../theme/DesignSystem';

/** In cells: the border that scanners need, and the side of the empty square in the middle. */
const QUIET_ZONE = 3;
const HOLE = 5;

type Props = { accessibilityLabel: string; value: string; size: number; logoUri?: string | null };

function encode(value: string): BitMatrix | undefined {
  try {
    return create(value, { errorCorrectionLevel: 'M' }).modules;
  } catch {
    return undefined;
  }
}

/** False for the empty text, and for one that is too long (about 2,300 bytes). */
export const fitsInQRCode = (value: string): boolean => encode(value) !== undefined;

function pathOf(cells: BitMatrix): string {
  const isInHole = (index: number) => Math.abs(index - (cells.size - 1) / 2) < HOLE / 2;
  let path = '';
  for (let row = 0; row < cells.size; row += 1) {
    for (let column = 0; column < cells.size; column += 1) {
      if (cells.get(row, column) && !(isInHole(row) && isInHole(column)))
        path += `M${column + QUIET_ZONE} ${row + QUIET_ZONE}h1v1h-1z`;
    }
  }
  return path;
}

/** White on black, with an empty square in the middle for a logo. Renders nothing if the text does not fit. */
export default function QRCode({ accessibilityLabel, value, size, logoUri }: Props) {
  const code = useMemo(() => {
    const cells = encode(value);
    return cells && { path: pathOf(cells), side: cells.size + 2 * QUIET_ZONE };
  }, [value]);
  if (!code) return null;

  const logoSize = (size / code.side) * HOLE;
  return (
    <View accessible accessibilityLabel={accessibilityLabel} role="img" style={styles.frame}>
      <Svg height={size} viewBox={`0 0 ${code.side} ${code.side}`} width={size}>
        <Path d={code.path} fill={colors.colorWhite} />
      </Svg>
      {logoUri ? (
        <Picture style={[styles.logo, { width: logoSize, height: logoSize }]} uri={logoUri} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.colorBlack,
  },
  logo: { position: 'absolute', borderRadius: 50 },
});
