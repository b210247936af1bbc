/*
 * Lists the loading placeholders, one example per layout, so they can be compared side by side.
 * Each example passes a layout constant to the same component, and some add props for padding,
 * centring or use as a list item.
 */
import LoadingPlaceholder from '../../src/components/LoadingPlaceholder.component';
import * as layouts from '../../src/components/PlaceholderLayouts';
import { spacing } from '../../src/theme/DesignSystem';
import type { Section } from '../section';

/**
 * Spread into the slot and note layouts, which keeps the padding of the two the same.
 */
const wide = { customCardPadding: true, customContainerPadding: spacing.s3 };

/**
 * An example is named after the constant it shows. The spelling of VIDEO_SCOLL_CONTAINER is that
 * of the export, so changing it here alone would break the lookup.
 */
const section: Section = {
  title: 'Loading placeholders',
  examples: [
    { name: 'CONTACTS', element: <LoadingPlaceholder type={layouts.CONTACTS} /> },
    { name: 'SECTION_LIST_TITLE', element: <LoadingPlaceholder type={layouts.SECTION_LIST_TITLE} /> },
    { name: 'VIDEO_SCOLL_CONTAINER', element: <LoadingPlaceholder type={layouts.VIDEO_SCOLL_CONTAINER} /> },
    { name: 'TASKS', element: <LoadingPlaceholder type={layouts.TASKS} /> },
    { name: 'APPOINTMENT_SLOTS', element: <LoadingPlaceholder type={layouts.APPOINTMENT_SLOTS} {...wide} /> },
    { name: 'NOTES', element: <LoadingPlaceholder type={layouts.NOTES} {...wide} /> },
    { name: 'PAYMENT_ITEMS', element: <LoadingPlaceholder isCentered type={layouts.PAYMENT_ITEMS} /> },
    { name: 'PAYMENT_LINK', element: <LoadingPlaceholder isCentered type={layouts.PAYMENT_LINK} /> },
    {
      name: 'ACTIVITY_LIST_ITEM',
      element: (
        <LoadingPlaceholder
          customContainerPadding={spacing.s3}
          isListItem
          type={layouts.ACTIVITY_LIST_ITEM}
        />
      ),
    },
    { name: 'ACTIVITY', element: <LoadingPlaceholder type={layouts.ACTIVITY} /> },
    { name: 'EMAIL_DETAILS', element: <LoadingPlaceholder type={layouts.EMAIL_DETAILS} /> },
    { name: 'NOTES_LIST_ITEM', element: <LoadingPlaceholder type={layouts.NOTES_LIST_ITEM} /> },
    { name: 'EMAIL_LIST_ITEM', element: <LoadingPlaceholder type={layouts.EMAIL_LIST_ITEM} /> },
  ],
};
export default section;
