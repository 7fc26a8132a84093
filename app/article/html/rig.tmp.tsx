/*
 * Mounts one piece of article markup as an app of its own, with no navigation around it.
 * Module-level calls run first, pointing the services and registering the theme, and only then is
 * the root component registered. What to show comes from the query string of the page, so this
 * needs an environment that has `location`.
 */
import '../../../build';
import '../../../platform/polyfills';
import '../../core/startup/language';
import '../../../product';
import '../../core/store';
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { deployment } from '../../../deployments';
import { PlatformConstants } from '../../core/config';
import { SnackbarHost } from '../../core/snackbar/SnackbarHost';
import { pointServices } from '../../core/startup/services';
import { store } from '../../core/store';
import { ThemeManager, ThemeProvider, useAppFonts, ZentoraTheme } from '../../ui';
import { textColumn } from '../components/column';
import { NativeHtml } from './NativeHtml';

pointServices();
ThemeManager.register(PlatformConstants.instance.theme, ZentoraTheme);
const query = new URLSearchParams(location.search);
const Body = () => {
  const [article, setArticle] = useState<any>();
  useEffect(() => {
    // Markup given as `?html=<p>Hi</p>` wins over `id` and makes no request. Otherwise the article
    // is fetched by `id`, and until it arrives nothing is drawn in the column.
    if (query.get('html')) setArticle({ body: query.get('html') });
    else fetch(`${deployment.addresses.services.content.live}/v2/articles/${query.get('id')}`).then((r) => r.json()).then(setArticle);
  }, []);
  // `dataSet` is filled only once an article is set, so the "ready" mark appears in the same
  // render as the text.
  return (
    <ScrollView style={{ backgroundColor: '#fff' }}>
      <View style={[textColumn, { paddingTop: 16 }]} {...{ dataSet: article && { look: 'ready' } }}>
        {article && <NativeHtml html={article.body} vars={{ article }} />}
      </View>
    </ScrollView>
  );
};
/**
 * Nothing below is mounted, and so no article is requested, until `useAppFonts` returns a truthy
 * value.
 */
const Root = () =>
  useAppFonts() && (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <SafeAreaProvider>
        <ThemeProvider value={PlatformConstants.instance.theme}>
          <Provider store={store}>
            <Body />
            <SnackbarHost />
          </Provider>
        </ThemeProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
registerRootComponent(Root as never);
