/*
 * Lists the templates of one media type and opens the editor for a new or chosen one. Rows come
 * from an observed database query and pass through `generateTemplateList` before they are shown.
 * Pulling down dispatches a fetch, whose result reaches the screen through the table; the Redux
 * state supplies only the loading flag.
 */
import { Q } from '@nozbe/watermelondb';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Divider from '../../components/Divider.component';
import Icon from '../../components/Icon.component';
import ListItem from '../../components/listItem/ListItem.component';
import { TrailingChevron } from '../../components/listItem/ListItemParts';
import Page from '../../components/Page.component';
import Pressable from '../../components/Pressable.component';
import { getCollection } from '../../database/recordHelpers';
import { COMMUNICATION_TEMPLATE_TABLE_NAME } from '../../database/tables/CommunicationTemplate';
import { useObservable } from '../../database/useObservable';
import { RefreshControl } from '../../host/refreshControl';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationService } from '../../navigation/NavigationService';
import { Modals } from '../../navigation/routes';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { spacing } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { Typography } from '../../theme/Typography';
import { CommunicationTemplateActions } from '../CommunicationTemplateActions';
import {
  generateTemplateList,
  getTemplateSummary,
  getTemplateTitle,
  type MediaType,
  type Template,
} from '../templateList';

/**
 * `mediaType` comes from the route parameters; without it the list stays empty.
 */
function CommunicationTemplateManager({ mediaType }: { mediaType?: MediaType }) {
  // The memo keeps one query for the life of the screen, instead of a new observable on each
  // render. `observeWithColumns` is needed because a plain `observe` emits when rows enter or
  // leave the result, not when the text of one changes.
  const rows = useObservable(
    useMemo(
      () =>
        getCollection(COMMUNICATION_TEMPLATE_TABLE_NAME)
          .query(Q.sortBy('updatedOn', Q.desc))
          .observeWithColumns(['title', 'subject', 'content']),
      [],
    ),
  ).value;
  // Saving, deleting and fetching share this state, so the indicator is not tied to fetches alone.
  const isLoading = useAppSelector(({ communicationTemplate }) => communicationTemplate.isLoading);
  // Each `_raw` is copied, because WatermelonDB changes that object in place on an update. A
  // listed template is also the editor's baseline, which must not change along with the row.
  const templates =
    rows && mediaType
      ? generateTemplateList(
          rows.map(({ _raw }) => ({ ..._raw })),
          mediaType,
        )
      : [];
  // An empty object opens a blank template, while a listed one is passed whole, so the editor need
  // not read it again. A media type other than `PLAIN_TEXT` leads to the e-mail editor.
  const edit = (communicationTemplate: Template) =>
    NavigationService.navigate(
      mediaType === 'PLAIN_TEXT' ? Modals.TEMPLATE_EDITOR_SMS : Modals.TEMPLATE_EDITOR_EMAIL,
      { communicationTemplate },
    );
  return (
    <Page
      isScrollView
      refreshControl={
        <RefreshControl
          onRefresh={() => void dispatch(CommunicationTemplateActions.fetch())}
          refreshing={isLoading}
        />
      }
    >
      <Pressable
        onPress={() => edit({})}
        style={styles.add}
        testID="create-new-template"
        trackId={AnalyticsEvents.CREATE_NEW_TEMPLATE}
        type="highlight"
      >
        <Icon color={colors.colorLink} name="add" size={20} />
        <Typography.body1 type="link">{translate('communicationTemplates.newTemplate')}</Typography.body1>
      </Pressable>
      {templates.map((template) => (
        <View key={template.id ?? template.templateKind}>
          <Divider />
          <ListItem
            description={getTemplateSummary(template)}
            onPress={() => edit(template)}
            testID={template.templateId ?? undefined}
            title={getTemplateTitle(template)}
            trackId="edit-existing-template"
            trailing={<TrailingChevron />}
          />
        </View>
      ))}
    </Page>
  );
}

export const CommunicationTemplateManagerScreen = routeParams(CommunicationTemplateManager);

const styles = StyleSheet.create({
  add: { flexDirection: 'row', alignItems: 'center', gap: spacing.s1, padding: spacing.s4 },
});
