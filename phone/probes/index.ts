// The entry of the Android check: the app, and beside it the probes. A probe runs only when a test loads it.
import '../../index';

require.context('.', false, /\.probe\.tsx?$/);
