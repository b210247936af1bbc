/*
 * Lays a full-screen page over the app while the local database has failed to open or is waiting.
 * The component follows the status in `databaseFile.state` and renders nothing at any other
 * status. After a failure the user can try to open the file again, or replace it once a dialog has
 * been confirmed.
 */
import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import Button from '../components/Button.component';
import ErrorPage from '../components/ErrorPage.component';
import Page from '../components/Page.component';
import { databaseFile } from '../database/localDatabase';
import { confirm } from '../device/confirm';
import { translate } from '../i18n/translate';

function subscribe(listener: () => void): () => void {
  const subscription = databaseFile.state.subscribe(listener);
  return () => subscription.unsubscribe();
}

/**
 * React compares snapshots by identity, so this returns the bare status. An object built anew at
 * each call would look like a change every time and re-render without end.
 */
const getStatus = () => databaseFile.state.getValue().status;

async function confirmReplacement(): Promise<void> {
  const title = translate('localDatabase.failed.replace');
  if (await confirm({ title, message: translate('localDatabase.failed.warning'), confirmText: title }))
    await databaseFile.replace();
}

/** Covers the app while the database is unavailable, and offers recovery. The screens below continue once it opens. */
export function DatabaseNotice() {
  const status = useSyncExternalStore(subscribe, getStatus);
  // Both states get a text, but only `failed` gets buttons.
  if (status !== 'failed' && status !== 'waiting') return null;
  return (
    <View style={StyleSheet.absoluteFill} testID="database-notice">
      <Page padded style={styles.page}>
        <ErrorPage
          header={translate(`localDatabase.${status}.header`)}
          text={translate(`localDatabase.${status}.text`)}
        />
        {status === 'failed' && (
          <>
            <Button onPress={() => void databaseFile.open()} text={translate('banners.tryAgain')} />
            <Button onPress={confirmReplacement} outline text={translate('localDatabase.failed.replace')} />
          </>
        )}
      </Page>
    </View>
  );
}

const styles = StyleSheet.create({ page: { justifyContent: 'center' } });
