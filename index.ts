// The order matters: each file reads what the ones above it have set.
import './build';
import './platform/polyfills';
import './app/core/startup/language';
import './product';
import './app/core/store';
import './app/core/register';
