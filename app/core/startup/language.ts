import { startInLanguage } from '../../i18n';

// Before the product's constants and the store, since texts are looked up while their files load.
startInLanguage();
