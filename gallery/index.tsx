import { registerRootComponent } from 'expo';
import { formatTimeLocales } from '../src/formatting/dates';
import { exposeControls } from '../src/host/controls';
import { loadFonts } from '../src/host/fonts';
import Gallery from './Gallery';
import { connectGalleryStore } from './store';

connectGalleryStore();
formatTimeLocales();
void loadFonts().then(() => registerRootComponent(Gallery));

// Loaded on request: they open the local database and fill it.
exposeControls('bench', {
  database: () => import('../bench/databaseBench'),
  measuring: () => import('./measuringBench'),
});
