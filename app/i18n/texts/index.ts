import api from './api';
import article from './article';
import auth from './auth';
import billing from './billing';
import bookmarks from './bookmarks';
import common from './common';
import components from './components';
import ePublications from './ePublications';
import epubBookmarks from './epubBookmarks';
import epubDownloads from './epubDownloads';
import error from './error';
import experts from './experts';
import featureDialogs from './featureDialogs';
import form from './form';
import formulaOne from './formulaOne';
import markets from './markets';
import matricResults from './matricResults';
import newsletter from './newsletter';
import pageTitles from './pageTitles';
import polls from './polls';
import profile from './profile';
import profileSubScreens from './profileSubScreens';
import promotions from './promotions';
import reader from './reader';
import search from './search';
import subs from './subs';
import subscription from './subscription';
import subscriptionFlow from './subscriptionFlow';
import traffic from './traffic';
import update from './update';
import weather from './weather';
import webBrowser from './webBrowser';
import widgets from './widgets';

/** Every text of the app, by namespace. */
export const texts = {
  api,
  article,
  auth,
  billing,
  bookmarks,
  common,
  components,
  epubBookmarks,
  epubDownloads,
  ePublications,
  error,
  experts,
  featureDialogs,
  form,
  formulaOne,
  markets,
  matricResults,
  newsletter,
  pageTitles,
  polls,
  profile,
  profileSubScreens,
  promotions,
  reader,
  search,
  subs,
  subscription,
  subscriptionFlow,
  traffic,
  update,
  weather,
  webBrowser,
  widgets,
};
