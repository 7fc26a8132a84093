/*
 * Shows the signs of progress and the tabs with titles. Progress draws three bars from the same
 * colours and height, then the two spinners side by side; Tabs builds its tab lists from
 * translated titles.
 */
import { View } from 'react-native';
import { useTranslation } from '../../../app/i18n';
import { Loader } from '../../../app/ui/controls/Loader';
import { Loading } from '../../../app/ui/controls/Loading';
import { ProgressBar } from '../../../app/ui/controls/ProgressBar';
import { StyledText } from '../../../app/ui/controls/StyledText';
import { TabView } from '../../../app/ui/controls/TabView';
import { useTheme } from '../../../app/ui/theme/context';
import { Sample, Section } from './Section';

export const Progress = () => {
  const { colors } = useTheme();
  // Shared by all three bars, so that they differ only in progress or indeterminate. The value 150
  // is out of range on purpose: as its caption says, the bar should just be full.
  const bar = { backgroundColor: colors.accent, height: 4, trackColor: colors.listDivider };
  return (
    <Section name="Progress">
      <Sample state="40 %">
        <ProgressBar {...bar} progress={40} />
      </Sample>
      <Sample state="150 % fills the track">
        <ProgressBar {...bar} progress={150} />
      </Sample>
      <Sample state="No end in sight">
        <ProgressBar {...bar} indeterminate />
      </Sample>
      <View style={{ flexDirection: 'row', height: 50, justifyContent: 'space-evenly' }}>
        <Loader />
        <Loading />
      </View>
    </Section>
  );
};

export const Tabs = () => {
  const { t } = useTranslation('auth');
  // Each title is also the content of its tab, so the text below tells which tab is open: two
  // titles give two tabs, each showing its own name.
  const tabs = (...titles: string[]) => titles.map((title) => ({ title, view: <StyledText>{title}</StyledText> }));
  // The fixed heights give each TabView a bounded space inside the section, which has no height of
  // its own.
  return (
    <Section name="Title tabs">
      <View style={{ height: 100 }}>
        <TabView tabs={tabs(t('Sign in'), t('Subscribe'))} />
      </View>
      <View style={{ height: 180 }}>
        <TabView startTab={1} tabs={tabs(t('Email address'), t('Forgot password?'), t('common~Enter your password'))} />
      </View>
    </Section>
  );
};
