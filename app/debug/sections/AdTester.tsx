import { useState } from 'react';
import { View } from 'react-native';
import { AdManager, type AdSlotProps } from '../../analytics';
import { AdContext, AdEntry } from '../../analytics/ui';
import { createLogger, selectAdvertisingId, useSelector } from '../../core';
import { PlatformConstants } from '../../core/config';
import { Field, Readout, SubHeading, SwitchRow } from '../controls';
import { DebugButton } from '../DebugButton';
import { useDebugStyle } from '../style';

const logger = createLogger('ADS');

/** As it was typed: whether a line is a size or a pair is for the ad network to say. */
interface TestAd {
  unit: string;
  contentUrl: string;
  fullWidth: boolean;
  sizes: string[];
  keywords: string[][];
}

const builtInTestAd = (): TestAd => ({
  unit: 'Zentora/TopStories/Mobile',
  contentUrl: PlatformConstants.instance.siteBaseUrl,
  fullWidth: false,
  sizes: ['320x250'],
  keywords: [
    ['pagetype', 'category'],
    ['kw', 'top'],
    ['adname', 'sticky'],
    ['PolarTemplate', 'Zentora'],
  ],
});

const sizesOf = (text: string) => (text || '320x250').split('\n');
const keywordsOf = (text: string) =>
  (text || 'kw:top\nPolarTemplate:Zentora').split('\n').map((line) => line.split(':'));

const notDisabled = { disabled: false };

/** Starts without a height: a slot that took it from a size such as "abc" would never ask, and never fail. */
const TestSlot = ({ sizes, keywords, ...slot }: TestAd) => {
  const styles = useDebugStyle();
  if (!AdManager.enabled) return null;
  return (
    <View style={styles.well}>
      <AdContext value={notDisabled}>
        <AdEntry {...slot} {...({ sizes, keywords } as AdSlotProps)} debugMode startsCollapsed />
      </AdContext>
    </View>
  );
};

/** Loads one banner by hand. */
export const AdTester = () => {
  const advertisingId = useSelector(selectAdvertisingId);
  const [testAd, setTestAd] = useState(builtInTestAd);
  // A copy of the fields as they were at the press, since a banner asks anew whenever its unit changes.
  const [loaded, setLoaded] = useState<{ testAdKey: number; ad: TestAd }>();

  const testAdChange = <Name extends keyof TestAd>(name: Name, value: TestAd[Name]) => {
    logger.log(name, value);
    setTestAd((before) => ({ ...before, [name]: value }));
  };
  const load = () =>
    setLoaded({
      testAdKey: (loaded?.testAdKey ?? 0) + 1,
      ad: { ...testAd, unit: AdManager.resolveAdZone(testAd.unit) },
    });

  return (
    <>
      <SubHeading>Ad Tester</SubHeading>
      <Field
        label="Ad Unit"
        onChangeText={(text) => testAdChange('unit', text)}
        value={testAd.unit || 'TopStories/Mobile'}
      />
      <Readout label="Ad Id" value={advertisingId} />
      <Field label="Content Url" onChangeText={(text) => testAdChange('contentUrl', text)} value={testAd.contentUrl} />
      <SwitchRow
        label="Full Width"
        onValueChange={(isOn) => testAdChange('fullWidth', isOn)}
        value={testAd.fullWidth}
      />
      <Field
        label="Sizes (one per line)"
        multiline
        onChangeText={(text) => testAdChange('sizes', sizesOf(text))}
        value={testAd.sizes.join('\n')}
      />
      <Field
        label="Keywords (one per line)"
        multiline
        onChangeText={(text) => testAdChange('keywords', keywordsOf(text))}
        value={testAd.keywords.map((parts) => parts.join(':')).join('\n')}
      />
      <DebugButton analyticsName="DebugUI_AdTester" onPress={load}>
        Load Ad
      </DebugButton>
      {loaded ? <TestSlot key={loaded.testAdKey} {...loaded.ad} /> : null}
    </>
  );
};
