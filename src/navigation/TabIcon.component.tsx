/*
 * Draws tab icons that carry a badge, which shows only for a count above zero. One count comes
 * straight from the store, while the other is worked out asynchronously from store values and kept
 * in local state.
 */
import { useEffect, useState, type ComponentProps } from 'react';
import IconWithBadge from '../components/IconWithBadge.component';
import { isMobileEdition } from '../flags/featureFlags';
import { useAppSelector } from '../state/hooks';
import { getBadgeCount } from './moreBadge';

type IconProps = Pick<ComponentProps<typeof IconWithBadge>, 'name' | 'color' | 'size' | 'style'>;

/** Shows how many messages are unread. */
export function CommunicationIcon(props: IconProps) {
  const badgeCount = useAppSelector(({ app }) => app.badgeCount);
  return <IconWithBadge {...props} badgeCount={badgeCount} hasBadge={badgeCount > 0} />;
}

/** Shows the number of unseen settings hints. */
export function ConnectedMoreIcon(props: IconProps) {
  const greetings = useAppSelector(({ voicemailGreetings }) => voicemailGreetings.data);
  const seen = useAppSelector(({ session }) => session.ftuAlerts);
  const isMobileOrFreemium = useAppSelector(isMobileEdition);
  const [badgeCount, setBadgeCount] = useState(0);

  // A change of input starts a new count while an older one may still be pending. The cleanup
  // makes the older one drop its result, so a slow early answer can't overwrite a newer one.
  useEffect(() => {
    let isCurrent = true;
    void getBadgeCount(greetings, seen, isMobileOrFreemium).then((count) => {
      if (isCurrent) setBadgeCount(count);
    });
    return () => {
      isCurrent = false;
    };
  }, [greetings, seen, isMobileOrFreemium]);

  return <IconWithBadge {...props} badgeCount={badgeCount} hasBadge={badgeCount > 0} />;
}
