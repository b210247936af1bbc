import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Button from '../../components/Button.component';
import { translate } from '../../i18n/translate';
import { NavigationService } from '../../navigation/NavigationService';
import { decks, previewClick, type Area } from './decks';
import PreviewPage from './PreviewPage.component';

const slidesOf = (area: Area) =>
  decks[area].slides.map(({ image, text }) => ({ key: text, image, text: translate(text) }));

function NextButton({ area }: { area: Area }) {
  const { next } = decks[area];
  return (
    <Button
      bold
      grayscale
      onPress={() => NavigationService.navigate(decks[next.area].route, { index: 0 })}
      round
      text={translate(next.text)}
      trackId={previewClick(next.area)}
      trackMeta={{ source: AnalyticsEvents.PREVIEW_TYPE_MAP[area] }}
    />
  );
}

/** An area's slides, which open at the route's `index` and end in a button to the next area. */
function Tour({ area }: { area: Area }) {
  const params = useRoute().params as { index?: number } | undefined;
  // The last deck leads back to one that is still open; new parameters restart it.
  const [visit, setVisit] = useState({ params, count: 0 });
  if (visit.params !== params) setVisit({ params, count: visit.count + 1 });

  const slides = slidesOf(area).map((slide, position, { length }) => ({
    ...slide,
    button: position === length - 1 && <NextButton area={area} />,
  }));
  return <PreviewPage index={params?.index} key={visit.count} slides={slides} />;
}

export const CallingPreview = () => <Tour area="calling" />;
export const MessagingPreview = () => <Tour area="messaging" />;
export const ContactPreview = () => <Tour area="contactManagement" />;
export const AutomationPreview = () => <Tour area="automation" />;

// The business-line explainer shows these two, without the button.
export const CallingPreviewEnd = () => <PreviewPage slides={slidesOf('calling')} />;
export const MessagingPreviewEnd = () => <PreviewPage slides={slidesOf('messaging')} />;
