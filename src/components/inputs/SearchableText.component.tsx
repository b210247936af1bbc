/*
 * Splits a text at the matches with a search and draws the pieces in order inside one text
 * element, each through the renderer for its sort.
 */
import { Fragment, type ReactNode } from 'react';
import { VTText, type VTTextProps } from '../../theme/Typography';
import { splitMatches } from './splitMatches';

type Draw = (piece: string) => ReactNode;

type Props = Omit<VTTextProps, 'children'> & {
  text?: string;
  search?: string;
  renderText?: Draw;
  renderMatchedText?: Draw;
};

const asItIs: Draw = (piece) => piece;

/** A text whose matches with a search look different. */
export default function SearchableText(props: Props) {
  // A renderer that isn't passed leaves its pieces plain, so matches stand out only once
  // `renderMatchedText` is given.
  const { text = '', search = '', renderText = asItIs, renderMatchedText = asItIs, ...others } = props;
  return (
    <VTText {...others}>
      {splitMatches(text, search).map((piece, position) => (
        <Fragment key={position}>{(piece.isMatch ? renderMatchedText : renderText)(piece.text)}</Fragment>
      ))}
    </VTText>
  );
}
