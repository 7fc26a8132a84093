import { startInLanguage } from '../../app/i18n';

// Before the product's constants and the store, since texts are looked up while their files load.
startInLanguage();
