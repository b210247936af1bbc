/*
 * Root component of the gallery, which picks what to show from the route in the address. A single
 * example fills the window, a section lists its examples, and anything else leads to the contents.
 * The sheet container and the snackbar are mounted beside the page, so examples can call on them
 * from any route.
 */
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import BottomSheetContainer from '../src/components/overlays/BottomSheetContainer.component';
import Snackbar from '../src/components/overlays/Snackbar.component';
import { AppWindow } from '../src/host/AppWindow';
import { colors } from '../src/theme/DesignSystem';
import { ThemeContextProvider } from '../src/theme/ThemeContext';
import { Contents, SectionPage } from './pages';
import { useRoute } from './route';
import { sections } from './sections';

export default function Gallery() {
  const route = useRoute();
  const section = sections[route.section];
  // An example number out of range gives undefined and falls back to the whole section: avatar has
  // five examples, so #/avatar/9 shows them all.
  const single = route.example === undefined ? undefined : section?.examples[route.example];
  // The key on the theme provider remounts everything inside when the token set changes, so styles
  // read while rendering are read anew.
  return (
    <GestureHandlerRootView style={styles.root}>
      <AppWindow>
        <ThemeContextProvider key={route.tokens}>
          {single ? (
            <View style={styles.root}>{single.element}</View>
          ) : section ? (
            <SectionPage key={route.section} route={route} section={section} />
          ) : (
            <Contents route={route} sections={sections} />
          )}
          <BottomSheetContainer />
          <View pointerEvents="box-none" style={styles.snackbar}>
            <Snackbar />
          </View>
        </ThemeContextProvider>
      </AppWindow>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: colors.colorWhite },
  snackbar: { position: 'absolute', right: 0, bottom: 50, left: 0, zIndex: 1 },
});
