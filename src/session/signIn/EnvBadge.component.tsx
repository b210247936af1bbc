/*
 * Maps the API environment's short code to a readable badge, so stge shows Staging; a code outside
 * the table renders nothing.
 */
import { Typography } from '../../theme/Typography';
import { useApiEnv } from '../sessionHooks';

const ENVIRONMENT_NAMES: Record<string, string | undefined> = {
  stge: 'Staging',
  intg: 'Integration',
  local: 'Local',
};

/** Shows testers the environment; hidden in production. */
export function EnvBadge() {
  const name = ENVIRONMENT_NAMES[useApiEnv() ?? ''];
  return name ? <Typography.header4 center>{name}</Typography.header4> : null;
}

export default EnvBadge;
