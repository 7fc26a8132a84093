// The order matters: each file reads what the ones above it have set.
import './build';
import './platform/polyfills';
import './start/startup/language';
import './product';
import './start/store';
import './start/register';
