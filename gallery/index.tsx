import { registerRootComponent } from 'expo';
import { formatTimeLocales } from '../src/formatting/dates';
import { exposeControls } from '../src/host/controls';
import { loadFonts } from '../src/host/fonts';
import Gallery from './Gallery';
import { connectGalleryStore } from './store';

connectGalleryStore();
formatTimeLocales();
void loadFonts().then(() => registerRootComponent(Gallery));

// Loaded on request: it opens the local database and fills it.
exposeControls('bench', { database: () => import('../src/database/bench/databaseBench') });
