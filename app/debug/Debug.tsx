/*
 * Draws the tester's panel as one long page of sections. Some sections are components of their
 * own, while the render methods here draw switches for flags in shared records. A switch calls a
 * writer from `writerOf`, which changes the record and then draws the panel again, and that render
 * reads the new value back from the record. So the records are the only place where these flags
 * live.
 */
import { View } from 'react-native';
import { AnalyticsDebug } from '../analytics';
import { ArticleDebug } from '../article';
import { HtmlDebug } from '../article/html';
import { type AppFeature, AppFeatures } from '../core/config';
import { Component, ThemeContext } from '../ui';
import { ChaosMonkey } from './ChaosMonkey';
import { Section, SwitchRow } from './controls';
import { DebugButton } from './DebugButton';
import { DebugPage } from './DebugPage';
import { AdSettings } from './sections/AdSettings';
import { AuthDebug } from './sections/AuthDebug';
import { BrazeDebugOptions } from './sections/BrazeDebugOptions';
import { CommentsConfig, FeatureGate, FetchConfig, ForceUpdate } from './sections/configuration';
import { DebugPushSettings } from './sections/DebugPushSettings';
import { Info } from './sections/Info';
import { LanguageSwitcher } from './sections/LanguageSwitcher';
import { LotameDebugging } from './sections/LotameDebugging';
import { OfflineSwitch } from './sections/OfflineSwitch';
import { ServiceConfig } from './sections/ServiceConfig';
import { WebBrowser } from './sections/WebBrowser';
import { STYLE } from './style';
import { reportJsCrash, reportNativeCrash } from './testCrashes';

/**
 * The tester's panel. The flags that it draws itself are plain members of records that last as long as the process:
 * it keeps no copy of them, and their readers see a change at their next read.
 */
export class Debug extends Component<object, object, typeof STYLE> {
  static StyleName = STYLE;
  static contextType = ThemeContext;

  /**
   * These writers are made once per panel, so a switch gets the same function at each render.
   * Field initialisers can call `writerOf` although it stands further down, because methods are on
   * the prototype before any field is set.
   */
  toggleHtmlElement = this.writerOf(HtmlDebug, 'Element');
  toggleHtmlText = this.writerOf(HtmlDebug, 'Text');
  toggleSimulateLiveNewPosts = this.writerOf(ArticleDebug, 'SimulateNewPosts');
  toggleShowAccreditationLinks = this.writerOf(ArticleDebug, 'showAccreditationLinks');
  toggleShowTrackingOnScreen = this.writerOf(AnalyticsDebug, 'ShowTrackingOnScreen');
  /**
   * `enabled` is a pair of accessors, not a stored flag: writing it hooks the request cutter in or
   * takes it out, and reading it tells whether a hook is in place.
   */
  toggleChaos = this.writerOf(ChaosMonkey, 'enabled');

  /**
   * `NoInfer` makes the compiler take `Key` from the second argument alone, and the record must
   * then have a boolean member of that name. A misspelt flag therefore fails to compile.
   */
  private writerOf<Key extends string>(record: Record<NoInfer<Key>, boolean>, key: Key) {
    return (value: boolean) => {
      // The write has to come first, since the render that follows takes the switch's position
      // from the record.
      record[key] = value;
      // React sees no change in props or state when a record's member changes, so without this
      // call the switch would keep showing the old value.
      this.forceUpdate();
    };
  }

  /**
   * The rows come from the record's own keys, so a new feature flag gets its switch without a
   * change here. `Object.keys` is typed as plain strings, hence the cast. The writers are made
   * during the render, as the names are known only from the record.
   */
  renderFeatures() {
    return (
      <Section heading="App Features">
        {(Object.keys(AppFeatures) as AppFeature[]).map((key) => (
          <SwitchRow key={key} label={key} onValueChange={this.writerOf(AppFeatures, key)} value={AppFeatures[key]} />
        ))}
      </Section>
    );
  }

  renderArticleRendering() {
    return (
      <Section heading="Article Rendering">
        <SwitchRow label="Element" onValueChange={this.toggleHtmlElement} value={HtmlDebug.Element} />
        <SwitchRow label="Text" onValueChange={this.toggleHtmlText} value={HtmlDebug.Text} />
        <SwitchRow
          label="Simulate New Live Posts"
          onValueChange={this.toggleSimulateLiveNewPosts}
          value={ArticleDebug.SimulateNewPosts}
        />
        <SwitchRow
          label="Show Accreditation Links"
          onValueChange={this.toggleShowAccreditationLinks}
          value={ArticleDebug.showAccreditationLinks}
        />
      </Section>
    );
  }

  renderAnalyticsDebugging() {
    return (
      <Section heading="Analytics Debugging">
        <SwitchRow
          label="Show Tracking On Screen"
          onValueChange={this.toggleShowTrackingOnScreen}
          value={AnalyticsDebug.ShowTrackingOnScreen}
        />
      </Section>
    );
  }

  renderNetworkSettings() {
    return (
      <Section heading="Offline State">
        <OfflineSwitch />
      </Section>
    );
  }

  /**
   * The two buttons report crashes through handlers from `testCrashes`. The switch below them
   * makes requests fail instead: with the preset share of 0.25, about one in four requests to the
   * group's domain is cut while it is on.
   */
  renderCrashReporting() {
    return (
      <Section heading="Crash Reporting">
        <View style={this.styles.tableCt}>
          <DebugButton analyticsName="DebugUI_NativeCrash" onPress={reportNativeCrash}>
            Native Crash
          </DebugButton>
          <DebugButton analyticsName="DebugUI_JSCrash" onPress={reportJsCrash}>
            JS Crash
          </DebugButton>
        </View>
        <SwitchRow label="Chaos Monkey" onValueChange={this.toggleChaos} value={ChaosMonkey.enabled} />
      </Section>
    );
  }

  /**
   * A flag changed by other code while the panel is open shows up here only at the next render,
   * because nothing subscribes to the records.
   */
  render() {
    return (
      <DebugPage>
        <Info />
        <FetchConfig />
        <DebugPushSettings />
        <ServiceConfig />
        {this.renderFeatures()}
        {this.renderArticleRendering()}
        {this.renderAnalyticsDebugging()}
        {this.renderNetworkSettings()}
        <AdSettings />
        <LotameDebugging />
        <WebBrowser />
        {this.renderCrashReporting()}
        <AuthDebug />
        <CommentsConfig />
        <FeatureGate />
        <BrazeDebugOptions />
        <LanguageSwitcher />
        <ForceUpdate />
      </DebugPage>
    );
  }
}
