/*
 * Plays the native side of several third-party views by sending them the events that their
 * JavaScript expects. Some follow from the app's own actions, such as mounting a pager or
 * commanding it to a page. The rest wait for a test, which calls the returned functions with the
 * view concerned.
 */
import type { Android } from '../runtime/Android.ts';
import type { View } from '../runtime/View.ts';

/** The native views of the web view, the pager, the slider and Lottie, and what a user or a page does in them. */
export function installWidgets({ modules, views }: Android) {
  modules.turbo('RNCWebViewModule');

  function showPage(pager: View, position: number): void {
    views.send(pager, 'topPageScroll', { position, offset: 0 });
    views.send(pager, 'topPageSelected', { position });
  }

  // A pager without `initialPage` reports page 0.
  views.onMount('RNCViewPager', (pager) => showPage(pager, Number(pager.props.initialPage ?? 0)));
  // Matching by prefix also covers `setPageWithoutAnimation`; both commands carry the position as
  // first argument.
  views.on('command', (view, name, [position]) => {
    if (view.name === 'RNCViewPager' && name.startsWith('setPage')) showPage(view, Number(position));
  });
  views.onMount('LottieAnimationView', (view) => views.send(view, 'topAnimationLoaded'));

  // A source without a `uri`, such as inline HTML, counts as `about:blank`.
  const addressOf = (webView: View): string =>
    (webView.props.newSource as { uri?: string }).uri ?? 'about:blank';
  const pageOf = (webView: View) => ({
    url: addressOf(webView),
    title: '',
    loading: false,
    canGoBack: false,
  });

  return {
    showPage,
    finishAnimation: (lottie: View) => views.send(lottie, 'topAnimationFinish', { isCancelled: false }),
    slideTo(slider: View, value: number) {
      // A whole drag in order, with the final value in each event; the first is named
      // `topRNCSliderSlidingStart`.
      for (const step of ['SlidingStart', 'ValueChange', 'SlidingComplete'])
        views.send(slider, `topRNCSlider${step}`, { value, fromUser: true });
    },
    /** No page is loaded or run: a test plays its part. */
    webView: {
      addressOf,
      finishLoading(view: View) {
        // The later `loading: true` overrides the false from `pageOf`.
        views.send(view, 'topLoadingStart', { ...pageOf(view), loading: true });
        views.send(view, 'topLoadingFinish', pageOf(view));
      },
      failLoading: (view: View, url = addressOf(view)) =>
        views.send(view, 'topLoadingError', {
          ...pageOf(view),
          url,
          code: -2,
          description: 'net::ERR_FAILED',
        }),
      followLink: (view: View, url: string) =>
        views.send(view, 'topShouldStartLoadWithRequest', { url, lockIdentifier: 1 }),
      postMessage: (view: View, data: string) => views.send(view, 'topMessage', { ...pageOf(view), data }),
    },
  };
}
