/*
 * Shows the tips list with its progress, the explore page and the drawn scenes. The tips example
 * is tied to the app's store: it reads the viewed tips from there and dispatches an action when
 * they change. Whether the list is hidden is kept in the component alone.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ScenePicture } from '../../src/learning/pictures/Scene.component';
import { scenes } from '../../src/learning/pictures/scenes';
import { getVideoAndLearnCards } from '../../src/learning/tips/tipCards';
import { OpenStatus, VideoScrollContainer } from '../../src/learning/tips/VideoScrollContainer.component';
import AppPreview from '../../src/learning/tours/AppPreview.container';
import { dispatch } from '../../src/state/access';
import { AppActions } from '../../src/state/AppActions';
import { useAppSelector } from '../../src/state/hooks';
import type { Section } from '../section';

function Tips() {
  const viewedTips = useAppSelector(({ app }) => app.tips) as Record<string, boolean>;
  // The kebab menu callback sets this to true and nothing here sets it back, so the tips stay
  // hidden until the component is mounted again.
  const [isHidden, setIsHidden] = useState(false);
  return (
    <VideoScrollContainer
      headerLabel="Watch and learn"
      initState={OpenStatus.closed}
      isContainerHidden={isHidden}
      setViewed={(viewed) => dispatch(AppActions.setTips(viewed))}
      shouldEnableDismiss
      shouldShowCompleted
      shouldShowProgress
      shouldShowToggle
      showKebabMenu={() => setIsHidden(true)}
      tips={getVideoAndLearnCards()}
      viewedTips={viewedTips}
    />
  );
}

/**
 * The pictures come from the entries of scenes, so a new scene shows up by itself, with its
 * property name as a unique key.
 */
const section: Section = {
  title: 'Learning',
  examples: [
    { name: 'Tips with progress', element: <Tips /> },
    { name: 'Explore page', element: <AppPreview closeContainer={() => {}} />, height: 620 },
    {
      name: 'Pictures',
      element: (
        <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
          {Object.entries(scenes).map(([name, scene]) => (
            <ScenePicture key={name} scene={scene} size={170} />
          ))}
        </View>
      ),
    },
  ],
};
export default section;
