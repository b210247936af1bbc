import { useEffect, useState, type ComponentProps } from 'react';
import IconWithBadge from '../components/IconWithBadge.component';
import { isMobileEdition } from '../flags/featureFlags';
import { getBadgeCount } from '../settings/moreBadge';
import { createHookFromSelector } from '../state/hooks';

type IconProps = Pick<ComponentProps<typeof IconWithBadge>, 'name' | 'color' | 'size' | 'style'>;

const useUnreadCount = createHookFromSelector(({ app }) => app.badgeCount);
const useGreetings = createHookFromSelector(({ voicemailGreetings }) => voicemailGreetings.data);
const useSeenAlerts = createHookFromSelector(({ session }) => session.ftuAlerts);
const useIsMobileOrFreemium = createHookFromSelector(isMobileEdition);

/** Shows how many messages are unread. */
export function CommunicationIcon(props: IconProps) {
  const badgeCount = useUnreadCount();
  return <IconWithBadge {...props} badgeCount={badgeCount} hasBadge={badgeCount > 0} />;
}

/** Shows how many hints about settings are open. */
export function ConnectedMoreIcon(props: IconProps) {
  const greetings = useGreetings();
  const seen = useSeenAlerts();
  const isMobileOrFreemium = useIsMobileOrFreemium();
  const [badgeCount, setBadgeCount] = useState(0);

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
