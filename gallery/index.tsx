import { registerRootComponent } from 'expo';
import { formatTimeLocales } from '../src/formatting/dates';
import { loadFonts } from '../src/host/fonts';
import Gallery from './Gallery';
import { connectGalleryStore } from './store';

connectGalleryStore();
formatTimeLocales();
void loadFonts().then(() => registerRootComponent(Gallery));
