/*
 * Splits a text with `tokenize` and nests the pieces in one outer text. Plain strings go through
 * `renderText` and matches through `renderMatchedText`, and a caller can replace either one.
 */
import { memo, type ReactNode } from 'react';
import { recordingAttributes } from '../theme/recordingAttributes';
import { VTText, type VTTextProps } from '../theme/Typography';
import { tokenize, type LinkPattern } from './tokenize';

type Props = Omit<VTTextProps, 'children'> & {
  text?: string;
  patterns?: readonly LinkPattern[];
  /**
   * The pieces are rendered as an array, so a custom renderer should put `key` on the element it
   * returns.
   */
  renderText?: (text: string, key: number) => ReactNode;
  renderMatchedText?: (text: string, onPress: () => void, key: number) => ReactNode;
};

const NO_PATTERNS: readonly LinkPattern[] = [];

/** A text whose numbers, addresses and links can be pressed. */
function LinkifiedText(props: Props) {
  const {
    text = '',
    patterns = NO_PATTERNS,
    // The pieces need the recording class too, or recordings would show a masked text.
    renderText = (piece, key) => (
      <VTText fsClass={props.fsClass} key={key}>
        {piece}
      </VTText>
    ),
    renderMatchedText = (piece, onPress, key) => (
      <VTText accessibilityRole="link" fsClass={props.fsClass} key={key} onPress={onPress} touchable>
        {piece}
      </VTText>
    ),
    ...others
  } = props;
  // A match shows its formatted text if its pattern has a `format`, but a press passes on the
  // unformatted `token.text`.
  return (
    <VTText {...others} {...recordingAttributes(props, 'Linkify')}>
      {tokenize(text, patterns).map((token, i) =>
        typeof token === 'string'
          ? renderText(token, i)
          : renderMatchedText(token.format?.(token.text) ?? token.text, () => token.onPress(token.text), i),
      )}
    </VTText>
  );
}

/**
 * `tokenize` is attached to the memoised component, the one that is exported, so importers can
 * reach it as `Linkify.tokenize`.
 */
const Linkify = Object.assign(memo(LinkifiedText), { tokenize });
export default Linkify;
