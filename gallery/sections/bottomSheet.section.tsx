/*
 * Collects requests for the bottom sheet, from plain action lists to nested menus, selects, custom
 * content and video. Each entry of requests becomes a button that hands its configuration to
 * BottomSheetService. The sheet opens over the gallery and not inside the example, and most
 * choices answer with a snackbar so that a press has a visible effect.
 */
import { View } from 'react-native';
import Button from '../../src/components/Button.component';
import {
  BottomSheetService,
  type BottomSheetConfig,
  type SheetAction,
} from '../../src/components/overlays/BottomSheetService';
import { SnackbarUtil } from '../../src/components/overlays/SnackbarUtil';
import { spacing } from '../../src/theme/DesignSystem';
import { Typography } from '../../src/theme/Typography';
import { sampleMedia } from '../pictures';
import type { Section } from '../section';

/**
 * Returns a handler and shows nothing yet, so it can be called while the tables below are being
 * built.
 */
const tell = (message: string) => () => SnackbarUtil.showSnackbar(message);

const contactActions: SheetAction[] = [
  { value: 'Call', iconName: 'phone', action: tell('Calling') },
  { value: '(555) 010-0199', label: 'Send a message', iconName: 'messages', action: tell('Writing') },
  {
    value: 'Move to another list',
    iconName: 'contacts',
    // Has to stay a function: lists is declared further down, and reading it while this array is
    // built would throw. By the time of a press it exists.
    action: () =>
      BottomSheetService.showBottomSheet({ actionList: { items: lists }, header: { title: 'Move to' } }),
  },
];
/**
 * Frozen, so code that tries to write to an item throws in a module instead of changing the shared
 * list.
 */
const lists = ['Leads', 'Customers', 'Others'].map((value) =>
  Object.freeze({ value, action: tell(`Moved to ${value}`) }),
);

/**
 * Index 1 preselects "This week", the same text that the nested menu shows as the accent of its
 * Period entry. Change both together.
 */
const periods = ['Today', 'This week', 'This month', 'This quarter', 'This year'].map((label, i) => ({
  label,
  value: label,
  selected: i === 1,
  title: 'Period',
  action: tell(label),
}));

/**
 * The key is both the button's text and its React key. The objects are built once and passed again
 * at each press, so a change made to one would last until a reload. The slow save returns a
 * promise that resolves after 1000 ms, which gives closeAfter something to wait for. In the nested
 * menu, "Sort by" leads to "Name" and from there to "A to Z", three levels deep.
 */
const requests: Record<string, BottomSheetConfig> = {
  'Action list': { actionList: { items: contactActions } },
  'Long action list': {
    actionList: {
      items: Array.from({ length: 20 }, (_, i) => ({
        value: `Choice ${i + 1}`,
        action: tell(`Choice ${i + 1}`),
      })),
    },
  },
  'Stays open until the action ends': {
    actionList: {
      closeAfter: true,
      items: [{ value: 'Save slowly', action: () => new Promise((resolve) => setTimeout(resolve, 1000)) }],
    },
  },
  'Nested menu': {
    actionSheetSubmenu: {
      topBarType: 'both',
      topBarTitle: 'Sort and filter',
      items: [
        {
          category: { label: 'Period', value: 'period', iconName: 'calendar', accentText: 'This week' },
          options: periods,
        },
        {
          category: {
            label: 'Sort by',
            value: 'sort',
            iconName: 'sort',
            subtext: 'Last activity, newest first',
          },
          options: [
            {
              category: { label: 'Name', value: 'name' },
              options: [
                { label: 'A to Z', value: 'az', action: tell('A to Z') },
                { label: 'Z to A', value: 'za' },
              ],
            },
            { category: { label: 'Last activity', value: 'activity' } },
          ],
        },
        {
          category: {
            label: 'A choice with a text that is far too long for one line of a phone',
            value: 'long',
            selected: true,
          },
        },
      ],
    },
  },
  Select: {
    headlessSelect: {
      options: ['Mobile', 'Home', 'Work'].map((label) => ({
        label,
        value: label,
        selected: label === 'Home',
      })),
      // Reads only the label from the chosen option, so it doesn't depend on the value beside it.
      onSelect: ({ label }) => SnackbarUtil.showSnackbar(`${label} chosen`),
    },
  },
  'Searchable select': {
    fullScreen: true,
    headlessSelect: {
      isSearchable: true,
      options: [
        'Australia',
        'Austria',
        'Canada',
        'Ireland',
        'New Zealand',
        'United Kingdom',
        'United States',
      ].map((label) => ({
        label,
        key: label,
        selected: label === 'Canada',
      })),
      // These options carry a key and no value, unlike those of the plain select, so the label is
      // what both handlers can use.
      onSelect: ({ label }) => SnackbarUtil.showSnackbar(`${label} chosen`),
    },
  },
  'Header with buttons': {
    header: {
      title: 'Business hours',
      left: { label: 'Reset', shouldPersistOnAction: true, action: tell('Reset') },
      right: { action: tell('Saved') },
    },
    hideDismissButton: true,
    // Content is passed as a function, so its elements are created when the sheet asks for them
    // and not when this table is built.
    renderContent: () => (
      <Typography.body1 style={{ padding: spacing.s3 }}>Monday to Friday, 9 am to 5 pm</Typography.body1>
    ),
  },
  'Full screen': {
    fullScreen: true,
    isScrollView: true,
    header: { title: 'A title as wide as the sheet allows it to be', isTitleFullWidth: true },
    renderContent: () => (
      <Typography.body1 style={{ padding: spacing.s3 }}>85 % of the window</Typography.body1>
    ),
  },
  'With a video': {
    videoPlayer: { source: { uri: sampleMedia('cake.mp4') } },
    actionSheetSubmenu: {
      items: [{ category: { label: 'Watch the video', value: 'video', isVideo: true } }],
    },
  },
  'Asks before it closes': {
    dismissLabel: 'Close',
    // Receives the function that closes the sheet and calls it at once. Anything to ask first
    // would go before that call.
    dismissAction: ({ closeBottomSheet }) => closeBottomSheet(),
    // The content is handed closeBottomSheet too, so a button inside the sheet can close it
    // without the service.
    renderContent: ({ closeBottomSheet }) => <Button onPress={closeBottomSheet} text="Close from inside" />,
  },
};

/**
 * A single example holds all the buttons, so a new entry in requests shows up here by itself, in
 * the order of the table.
 */
const section: Section = {
  title: 'Bottom sheet',
  examples: [
    {
      name: 'Requests',
      element: (
        <View style={{ paddingHorizontal: spacing.s3 }}>
          {Object.entries(requests).map(([name, request]) => (
            <Button
              key={name}
              onPress={() => BottomSheetService.showBottomSheet(request)}
              outline
              text={name}
              verticalMargin={4}
            />
          ))}
        </View>
      ),
    },
  ],
};
export default section;
