/*
 * Catches an error thrown while a screen renders and puts an error page in that screen's place.
 * The thrown error sets a single flag, and while the flag is set the children are not rendered.
 * The buttons either clear the flag or, where there is somewhere to go back to, leave the screen.
 */
import { Component, type ReactElement, type ReactNode } from 'react';
import Button from '../components/Button.component';
import ErrorPage from '../components/ErrorPage.component';
import Page from '../components/Page.component';
import { translate } from '../i18n/translate';

interface Props {
  children: ReactNode;
  navigation: { canGoBack: () => boolean; goBack: () => void };
}

/** Shows the error page in place of a screen that failed to render. React itself logs the error. */
class ScreenBoundary extends Component<Props, { hasFailed: boolean }> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  override state = { hasFailed: false };

  /**
   * The error page has replaced the children, so clearing the flag mounts them afresh with new
   * state. If they throw again, the flag is set again and the error page returns.
   */
  private readonly renderAgain = () => this.setState({ hasFailed: false });

  override render() {
    const { children, navigation } = this.props;
    if (!this.state.hasFailed) return children;
    return (
      <Page padded style={{ justifyContent: 'center' }} testID="failed-screen">
        <ErrorPage header={translate('whoops')} text={translate('errors.generic')} />
        <Button onPress={this.renderAgain} text={translate('banners.tryAgain')} />
        {navigation.canGoBack() && (
          <Button
            onPress={navigation.goBack}
            outline
            text={translate('cancelAddContactAlert.goBackButton')}
          />
        )}
      </Page>
    );
  }
}

/** The layout of every navigator's screens. */
export const withBoundary = ({ children, navigation }: Props): ReactElement => (
  <ScreenBoundary navigation={navigation}>{children}</ScreenBoundary>
);
