/*
 * Lays out the inside of a list row: a leading slot of fixed width, a column of texts and a
 * trailing slot. The column stacks title, description, added date and sub-items, and the parts
 * without content are left out so that the rest stays centred. Many slots take either a ready node
 * or a render function; where both are given, the function goes first and the node fills in if it
 * returns null or undefined. The parts get the same props object and pick from it what they need.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatLayout } from '../../formatting/dateLocales';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import type { RecordingProps } from '../../theme/recordingAttributes';
import { useTheme } from '../../theme/ThemeContext';
import { Typography, type TextColorType } from '../../theme/Typography';
import Icon from '../Icon.component';
import type { IconName } from '../iconGlyphMap';
import { shortenSubItems } from './listItemState';

/** Where the text column of a row starts. */
export const LEADING_WIDTH = 72;

const SUB_ITEM_ICON_SIZE = 14;
/**
 * The height taken for a line of sub-items. The icon of 14 gets (18 - 14) / 2 = 2 above it and so
 * sits level with the text.
 */
const LINE_HEIGHT = 18;

type Render = () => ReactNode;

export type ListItemContentProps = {
  title?: ReactNode;
  /**
   * Called only if the title is not a string; a string title wins.
   */
  renderTitle?: Render;
  titleType?: TextColorType;
  /**
   * Zero or unset means one line, as it does for `numberOfLines`.
   */
  headerNumberOfLines?: number;
  trailingTitle?: ReactNode;
  trailingTitleType?: TextColorType;
  description?: ReactNode;
  descriptionType?: TextColorType;
  numberOfLines?: number;
  isDescriptionItalic?: boolean;
  extraDescriptionPadding?: number;
  /**
   * Stands alone if there is neither a description nor a trailing one; otherwise it is drawn above
   * their line.
   */
  renderDescription?: Render;
  /**
   * Needs a description beside it: without one, neither this nor its render function is shown.
   */
  leadingDescription?: ReactNode;
  renderLeadingDescription?: Render;
  trailingDescription?: ReactNode;
  /**
   * Takes away the padding below the texts; the padding above stays.
   */
  hasNoDescriptionPadding?: boolean;
  /**
   * An empty list draws no line, and so no icon either.
   */
  subItems?: string[];
  subItemIcon?: IconName;
  /**
   * A missing date draws no line, and neither does the number 0.
   */
  contact?: { dateCreated?: Date | string | number | null };
  leading?: ReactNode;
  /**
   * The slot takes its full width as soon as this function is given, even if it returns nothing.
   */
  renderLeading?: Render;
  trailing?: ReactNode;
  renderTrailing?: Render;
  hasBadge?: boolean;
  strong?: boolean;
  fsClass?: RecordingProps['fsClass'];
  /**
   * Puts the 'fs-mask' class on the description in place of `fsClass`. The title keeps `fsClass`,
   * and the added-date line gets neither.
   */
  fsMaskDescription?: boolean;
};

/**
 * A string is set in the row's own type and shortened to its number of lines. Any other node is
 * placed as it is and has to bring its own style and shrinking.
 */
function Title(props: ListItemContentProps) {
  const { title, strong } = props;
  return (
    <View style={styles.line}>
      {typeof title === 'string' ? (
        <View style={styles.fill}>
          <Typography.body1
            fsClass={props.fsClass}
            fsTagName="list-item-title-string"
            numberOfLines={props.headerNumberOfLines || 1}
            strong={strong}
            style={styles.title}
            type={props.titleType}
          >
            {title}
          </Typography.body1>
        </View>
      ) : (
        (props.renderTitle?.() ?? title)
      )}
      {Boolean(props.trailingTitle) && (
        <Typography.caption strong={strong} type={props.trailingTitleType}>
          {props.trailingTitle}
        </Typography.caption>
      )}
    </View>
  );
}

/** The description and the added-date line share their text props. */
const descriptionLooks = (props: ListItemContentProps) => ({
  italic: props.isDescriptionItalic,
  numberOfLines: props.numberOfLines || 1,
  strong: props.strong,
  style: { paddingTop: props.extraDescriptionPadding ?? 0 },
  type: props.descriptionType,
});

function Description(props: ListItemContentProps) {
  const { description, trailingDescription } = props;
  // These props are spread first and the style is then given again together with the shrinking
  // one; without repeating it, the extra padding would be lost.
  const looks = descriptionLooks(props);
  // An empty line would push the title off the middle of its row.
  if (!description && !trailingDescription) return props.renderDescription?.();
  return (
    <>
      {props.renderDescription && <View>{props.renderDescription()}</View>}
      <View style={styles.line}>
        {Boolean(description) && (
          <View style={styles.description}>
            {props.renderLeadingDescription?.() ?? props.leadingDescription}
            <Typography.body2
              {...looks}
              fsClass={props.fsMaskDescription ? 'fs-mask' : props.fsClass}
              fsTagName="list-item-description-string"
              style={[looks.style, styles.shrinking]}
            >
              {description}
            </Typography.body2>
          </View>
        )}
        {Boolean(trailingDescription) && (
          <View style={styles.trailingDescription}>{trailingDescription}</View>
        )}
      </View>
    </>
  );
}

/**
 * The texts are separate elements that can each shrink, so a narrow row shortens them in place of
 * pushing some out.
 */
function SubItems({ subItems, subItemIcon }: { subItems: string[]; subItemIcon?: IconName }) {
  const { shown, remainder } = shortenSubItems(subItems);
  // The remainder becomes one more text. With 'a' and 'b' shown and 3 left over, the line reads
  // 'a, b, + ' and then the translated count. The index in the key keeps equal sub-items apart.
  const texts = remainder ? [...shown, `+ ${translate('chips.remainder', { count: remainder })}`] : shown;
  return (
    <View style={styles.subItems}>
      <View style={styles.subItemIcon}>
        <Icon name={subItemIcon} size={SUB_ITEM_ICON_SIZE} />
      </View>
      {texts.map((text, index) => (
        <Typography.body2 italic key={`${index}-${text}`} numberOfLines={1} style={styles.shrinking}>
          {index > 0 ? `, ${text}` : text}
        </Typography.body2>
      ))}
    </View>
  );
}

/** The inside of a row: leading slot, texts, trailing slot. */
export default function ListItemContent(props: ListItemContentProps) {
  const { leading, renderLeading, trailing, renderTrailing, subItems } = props;
  const dateCreated = props.contact?.dateCreated;
  const theme = useTheme();
  return (
    <>
      {Boolean(renderLeading || leading) && (
        <View style={styles.leading}>{renderLeading?.() ?? leading}</View>
      )}
      <View style={styles.bodyRow}>
        <View style={[styles.body, props.hasNoDescriptionPadding && styles.noBottomPadding]}>
          <Title {...props} />
          <Description {...props} />
          {Boolean(dateCreated) && (
            <Typography.body2 {...descriptionLooks(props)}>
              {`${translate('contactsList.contactAdded')} ${formatLayout(dateCreated, 'D MMMM YYYY')}`}
            </Typography.body2>
          )}
          {Boolean(subItems?.length) && (
            <SubItems subItemIcon={props.subItemIcon} subItems={subItems ?? []} />
          )}
        </View>
        {props.hasBadge && <View style={[styles.badge, { backgroundColor: theme.colors.red }]} />}
        {renderTrailing?.() ?? trailing}
      </View>
    </>
  );
}

/**
 * The body takes the free width, so the badge and the trailing slot end up at the far edge.
 */
const styles = StyleSheet.create({
  leading: { width: LEADING_WIDTH },
  bodyRow: { flexDirection: 'row', flexGrow: 1, flexShrink: 1, justifyContent: 'center' },
  body: { flex: 1, justifyContent: 'center', paddingVertical: spacing.s3 },
  noBottomPadding: { paddingBottom: 0 },
  line: { flexDirection: 'row', flexGrow: 1, alignItems: 'center', justifyContent: 'space-between' },
  fill: { flex: 1 },
  title: { flexShrink: 1, marginRight: spacing.s1 },
  description: { flexDirection: 'row', flexShrink: 1, marginRight: spacing.s4 },
  trailingDescription: { marginLeft: spacing.s1 },
  subItems: { flexDirection: 'row', paddingRight: spacing.s7 },
  subItemIcon: { marginRight: spacing.s0, marginTop: (LINE_HEIGHT - SUB_ITEM_ICON_SIZE) / 2 },
  shrinking: { flexShrink: 1 },
  badge: { width: 8, height: 8, borderRadius: 8, alignSelf: 'center', marginRight: spacing.s0 },
});
