/*
 * Shows chips, clearable chips, pills and check boxes in wrapping rows. The examples are static:
 * the cancel handlers do nothing, so a chip stays after its cancel button is pressed, and the
 * check boxes have fixed values.
 */
import { View } from 'react-native';
import CancelableChip from '../../src/components/CancelableChip.component';
import Checkbox from '../../src/components/Checkbox.component';
import Chip from '../../src/components/Chip.component';
import Pill from '../../src/components/Pill.component';
import { colors } from '../../src/theme/DesignSystem';
import type { Section } from '../section';

/**
 * Shared by the four examples; flexWrap moves marks that do not fit to the next line, with the
 * same gap of 10 between lines as between neighbours.
 */
const wrap = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 10,
  paddingHorizontal: 16,
} as const;
const ignore = () => {};
/**
 * Wider than a phone's screen at usual text sizes, so it shows what a chip does with a label that
 * cannot fit beside its cancel button.
 */
const LONG = 'Emmeline Featherstonehaugh-Cholmondeley of the northern branch';

/**
 * The check boxes vary size and checkSize separately: 34 in 40 leaves 3 on each side of a centred
 * mark, and 26 in 28 leaves 1. Boxes without these props show the defaults. The last pill has an
 * empty label and no type, the least it can be given here.
 */
const section: Section = {
  title: 'Chips, pills and check boxes',
  examples: [
    {
      name: 'Chips',
      element: (
        <View style={wrap}>
          <Chip text="Outline" />
          <Chip muted text="Muted" />
          <Chip color={colors.colorDarkGreen} icon="user" text="Customer" />
          <Chip color={colors.colorYellow} icon="star" shouldIgnoreHighContrast text="Dark on light" />
          <Chip backgroundColor={colors.colorGreen} shouldShowStatusDot text="Confirmed" />
          <Chip hasSlimPadding text="Slim" />
          <Chip hasRectangularBorder text="Square" />
          <Chip onCancel={ignore} shouldShowCancel text="ada@example.com" />
          <Chip onCancel={ignore} shouldShowCancel text={LONG} />
        </View>
      ),
    },
    {
      name: 'Chips to clear',
      element: (
        <View style={wrap}>
          <CancelableChip icon="user" onCancel={ignore} text="Ada Moss" />
          <CancelableChip icon="file" onCancel={ignore} solid text="quote.pdf" />
          <CancelableChip onCancel={ignore} text={LONG} />
        </View>
      ),
    },
    {
      name: 'Pills',
      element: (
        <View style={wrap}>
          <Pill label="Overdue" type="danger" />
          <Pill label="Paid" type="success" />
          <Pill label="Draft" type="neutral" />
          <Pill label="" />
        </View>
      ),
    },
    {
      name: 'Check boxes',
      element: (
        <View style={wrap}>
          <Checkbox />
          <Checkbox checked checkSize={18} />
          <Checkbox checked size={24} />
          <Checkbox checked checkSize={34} isRound size={40} />
          <Checkbox isRound size={40} />
          <Checkbox checked checkSize={26} isRound size={28} />
        </View>
      ),
    },
  ],
};

export default section;
