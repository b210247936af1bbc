/*
 * Shows the rich-text editor page in an HTML view that fills its parent. Messages pass through the
 * ref and onMessage of useEditorController, which keeps the contents; this component holds just
 * the page's markup.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HtmlView } from '../../host/htmlView';
import { darkenStatusBarContent } from '../../host/statusBar';
import { translate } from '../../i18n/translate';
import { dispatch } from '../../state/access';
import { MergeFieldActions } from '../../templates/mergeFields/MergeFieldActions';
import type { EditorController } from './EditorController';
import { buildEditorPage } from './editorPage';

export function Editor({ editorRef, onMessage }: EditorController['editorProps']) {
  // The function is passed uncalled, so the page is built at mount and then kept. buildPage puts a
  // new nonce in each page, so building it on every render would give HtmlView a different
  // document each time.
  const [html] = useState(buildEditorPage);
  useEffect(() => {
    darkenStatusBarContent();
    dispatch(MergeFieldActions.list());
  }, []);
  return (
    <View style={styles.editor}>
      <HtmlView
        html={html}
        onMessage={onMessage}
        ref={editorRef}
        testID="editorComponentWebview"
        title={translate('email.bodyPlaceholder')}
      />
    </View>
  );
}

const styles = StyleSheet.create({ editor: { flex: 1 } });
