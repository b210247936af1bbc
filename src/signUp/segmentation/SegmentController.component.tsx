import { createContext, type ReactNode } from 'react';
import { AnalyticsIdentity, IdentityType } from '../../analytics/AnalyticsIdentity';
import { dispatch } from '../../state/access';
import { AppActions } from '../../state/AppActions';
import { useAppSelector } from '../../state/hooks';
import type { Segment } from '../ProvisionContext';
import type { SegmentType } from './questions';

/** Outside a controller no answer is selected. */
export const SegmentContext = createContext<{
  profileSegments?: string[];
  isSegmentSelected?: (value: string) => boolean;
}>({});

interface SegmentOperations {
  /** Records an answer in place of any earlier one to the same question. */
  addSegment: (segment: string) => void;
  setSegments: (segments?: string[]) => void;
  clearSegments: () => void;
  profileSegments: string[];
}

interface Props {
  segmentType: SegmentType;
  /** Called after every operation; only `addSegment` passes an answer. */
  onSegment?: (answer?: Segment) => void;
  children: (operations: SegmentOperations) => ReactNode;
}

function storeSortedProfileSegments(segments: string[]): void {
  const sorted = [...segments].sort();
  dispatch(AppActions.setProfileSegments(sorted));
  AnalyticsIdentity.identify(IdentityType.PROFILE_SEGMENT, sorted);
}

/** Stores the answer to one question as "type:value" and reports all answers as a user property. */
export function SegmentController({ children, onSegment, segmentType }: Props) {
  const profileSegments = useAppSelector(({ app }) => app.profileSegments);
  const toSegment = (value: string) => `${segmentType}:${value}`;
  const isSegmentSelected = (value: string) => profileSegments.includes(toSegment(value));

  const operations: SegmentOperations = {
    profileSegments,
    addSegment: (segment) => {
      const others = profileSegments.filter((stored) => !stored.includes(segmentType));
      if (segment) storeSortedProfileSegments([...others, toSegment(segment)]);
      onSegment?.({ segment, segmentType });
    },
    setSegments: (segments) => {
      if (segments) storeSortedProfileSegments(segments);
      onSegment?.();
    },
    clearSegments: () => {
      dispatch(AppActions.clearProfileSegments());
      AnalyticsIdentity.identify(IdentityType.PROFILE_SEGMENT, []);
      onSegment?.();
    },
  };

  return (
    <SegmentContext value={{ profileSegments, isSegmentSelected }}>{children(operations)}</SegmentContext>
  );
}
