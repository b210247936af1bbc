/*
 * Lets the user pick a message template from a bottom sheet. The stored rows are read first, then
 * `generateTemplateList` narrows them to one media type and adds the built-in templates. A press
 * hands the chosen template to the caller's `itemAction`, and the sheet opens only once the read
 * has settled.
 */
import { Keyboard } from 'react-native';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { BottomSheetService } from '../components/overlays/BottomSheetService';
import { getRecords } from '../database/recordHelpers';
import { COMMUNICATION_TEMPLATE_TABLE_NAME } from '../database/tables/CommunicationTemplate';
import { translate } from '../i18n/translate';
import { NavigationService } from '../navigation/NavigationService';
import { Modals } from '../navigation/routes';
import { logError } from '../utils/logError';
import {
  generateTemplateList,
  getTemplateSummary,
  getTemplateTitle,
  type MediaType,
  type Template,
} from './templateList';

interface Picker {
  type: MediaType;
  itemAction: (template: Template) => void;
  /**
   * Without it the sheet's header has no link to the template manager.
   */
  shouldShowManageLink?: boolean;
}

function showManageTemplates(mediaType: MediaType): void {
  NavigationService.navigate(Modals.TEMPLATE_MANAGER, { mediaType });
  Analytics.trackClick(AnalyticsEvents.COMM_TEMPLATE_MANAGER, {
    source: AnalyticsEvents.COMM_TEMPLATE_PICKER,
  });
}

/** If the stored templates can't be read, the built-in ones are still offered. */
export async function showCommunicationTemplatePicker({
  type,
  itemAction,
  shouldShowManageLink,
}: Picker): Promise<void> {
  const rows = await getRecords({ tableName: COMMUNICATION_TEMPLATE_TABLE_NAME })
    .fetch()
    .catch((error) => logError('Unable to read the templates', error));
  // Each `_raw` is copied, so callers get plain values instead of the record's own object.
  // Built-in templates have no id, so their kind identifies them; it is listed only once among
  // them for a media type.
  const items = generateTemplateList(rows?.map(({ _raw }) => ({ ..._raw })) ?? [], type).map((template) => ({
    category: {
      value: template.id ?? template.templateKind,
      label: getTemplateTitle(template),
      subtext: getTemplateSummary(template),
      action: () => itemAction(template),
    },
  }));
  const manage = {
    label: translate('communicationTemplates.manage'),
    action: () => showManageTemplates(type),
  };
  Keyboard.dismiss();
  BottomSheetService.showBottomSheet({
    header: {
      title: translate('communicationTemplates.title'),
      left: shouldShowManageLink ? manage : undefined,
    },
    actionSheetSubmenu: { items },
  });
}
