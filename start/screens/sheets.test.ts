/*
 * Loads the app's modules while a proxy notes each sheet name that is set a second time.
 */
import { ThemeManager } from '../../app/ui/theme/ThemeManager';

test('no two style sheets have one name, or the later would replace the earlier', () => {
  const twice: PropertyKey[] = [];
  ThemeManager.components = new Proxy(ThemeManager.components, {
    set: (known, name, sheet) => {
      if (name in known) twice.push(name);
      return Reflect.set(known, name, sheet);
    },
  });
  // Required here rather than imported above, since imports would run before the proxy is in
  // place.
  require('../../product');
  require('.');
  require('../AppLoading');
  require('../AppNavigator');
  require('../look/pages');
  // Without enough sheets loaded, an empty `twice` would prove nothing.
  expect(Object.keys(ThemeManager.components).length).toBeGreaterThan(200);
  expect(twice).toEqual([]);
});
