/*
 * Shows the due-date picker as a new task, a stored task and an invoice would set it up. A helper
 * wraps each picker in a holder of state that starts from the given selection, so a choice goes
 * into that state and comes back as the picker's selected value.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import OptionDatePicker from '../../src/components/inputs/OptionDatePicker.component';
import { SnackbarUtil } from '../../src/components/overlays/SnackbarUtil';
import { spacing } from '../../src/theme/DesignSystem';
import { Controlled } from '../Controlled';
import type { Example, Section } from '../section';

/**
 * onSelect is left out because picker supplies its own, so an example cannot pass one by mistake.
 */
type Props = Omit<ComponentProps<typeof OptionDatePicker>, 'onSelect'>;

const picker = (name: string, props: Props): Example => ({
  name,
  element: (
    <View style={{ paddingHorizontal: props.optionType === 'text' ? 0 : spacing.s3 }}>
      <Controlled start={props.selected}>
        {(selected, change) => (
          <OptionDatePicker
            {...props}
            onSelect={(instant, value) => {
              // The instant feeds the state, while the second argument, value, is used just for
              // the message below.
              change(instant);
              SnackbarUtil.showSnackbar(`Chosen: ${value}`);
            }}
            selected={selected}
          />
        )}
      </Controlled>
    </View>
  ),
});

const task: Props = {
  iconName: 'clock',
  label: 'Due date',
  options: [
    'none',
    { interval: 'hours', amount: 1 },
    { interval: 'hours', amount: 4 },
    'tomorrow',
    'nextWeek',
    'endOfMonth',
    'custom',
  ],
  optionType: 'select',
  type: 'datetime',
};

/**
 * Months count from zero in the Date constructor, so the stored task starts at 6 May 2031, 14:30
 * local time. The other two examples pass no selection and start from undefined.
 */
const section: Section = {
  title: 'Due dates',
  examples: [
    picker('New task', { ...task, isNewTask: true }),
    picker('Stored task', { ...task, selected: new Date(2031, 4, 6, 14, 30) }),
    picker('Invoice', {
      initialLabel: 'In 7 days',
      options: [
        { interval: 'days', amount: 7 },
        { interval: 'days', amount: 14 },
        { interval: 'days', amount: 30 },
        'endOfMonth',
        'custom',
      ],
      optionType: 'text',
      type: 'date',
    }),
  ],
};

export default section;
