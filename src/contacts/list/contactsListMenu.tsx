/*
 * Builds the overflow menu of the contacts list and carries out what is chosen there. showListMenu
 * turns the current sort order and filters into two submenus, whose rows call changeSort or
 * changeFilter; these dispatch the change and track it. Labels and selected marks are computed
 * when the menu is opened, so it has to be opened again to reflect a later state.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { ShareBusinessCardButton } from '../../businessLine/card/ShareBusinessCardButton.component';
import { shareOwnLine } from '../../businessLine/card/shareOrvaBusinessLine';
import { BottomSheetService, type SubmenuCategory } from '../../components/overlays/BottomSheetService';
import { translate, type TextKey } from '../../i18n/translate';
import { dispatch } from '../../state/access';
import { ContactActions } from '../ContactActions';
import { getContactTypes, type ContactListSortBy, type FilterByContactType } from '../contactTypeUtils';

/**
 * The rows of the sort menu follow the order of these keys. The Record type makes a new sort order
 * without a text a type error.
 */
const SORT_TEXTS: Record<ContactListSortBy, TextKey> = {
  NAME_A_TO_Z: 'nameAtoZ',
  NAME_Z_TO_A: 'nameZtoA',
  DATE_CREATED: 'dateCreated',
};
const source = AnalyticsEvents.CONTACT_LIST_OVERFLOW;

function changeSort(sort: ContactListSortBy): void {
  dispatch(ContactActions.updateListSort(sort));
  Analytics.trackEvent(AnalyticsEvents.CONTACTS_SORTED, { sort, source });
}

/** Adds a type to those shown; null shows all contacts again. */
export function changeFilter(filter: FilterByContactType | null): void {
  // 'Lead' is sent as ['Lead'], while null passes through as null and not as a list that contains
  // it.
  dispatch(ContactActions.updateContactFilters(filter && [filter]));
  Analytics.trackEvent(AnalyticsEvents.CONTACTS_FILTERED, { filter, source });
}

/** A submenu takes its title from its first row. */
const titled = (title: string, [first, ...others]: SubmenuCategory[]) => [{ ...first, title }, ...others];

/** Shows the sort and filter menus with their current choices. */
export function showListMenu(sortByField: ContactListSortBy, contactFilters: readonly string[] | null): void {
  const sortTitle = translate('contactsList.moreOptions.sortTitle');
  const filterTitle = translate('contactsList.moreOptions.filterTitle');
  const everyone = translate('allContacts');
  const sorts = (Object.keys(SORT_TEXTS) as ContactListSortBy[]).map((value) => ({
    value,
    label: translate(SORT_TEXTS[value]),
    selected: value === sortByField,
    action: () => changeSort(value),
  }));
  const types = getContactTypes().map((type) => ({
    ...type,
    selected: Boolean(contactFilters?.includes(type.value)),
    action: () => changeFilter(type.value),
  }));
  // Selected for an empty list as well as for null, since neither limits the contacts. It comes
  // first among the options, so it is also the row that carries the filter title.
  const all = {
    value: null,
    label: everyone,
    selected: !contactFilters?.length,
    action: () => changeFilter(null),
  };
  const items = [
    {
      category: { label: sortTitle, subtext: translate(SORT_TEXTS[sortByField]), value: 'sortContacts' },
      options: titled(sortTitle, sorts),
    },
    {
      category: {
        label: filterTitle,
        subtext: contactFilters?.join(', ') || everyone,
        value: 'filterByType',
      },
      options: titled(filterTitle, [all, ...types]),
    },
  ];
  BottomSheetService.showBottomSheet({
    actionSheetSubmenu: {
      items,
      topBarType: 'options',
      // onPress comes after the spread, so it wins over an onPress among the sheet's own props.
      renderAbove: (sheet) => <ShareBusinessCardButton {...sheet} onPress={shareOwnLine} />,
    },
  });
}
